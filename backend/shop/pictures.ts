const shapes = {
  cross: 'M172 78h40v28h28v40h-28v28h-40v-28h-28v-40h28z',
  sun: 'M160 144a32 32 0 0 1 64 0zm-20 8h104v8H140zm48-74h8v22h-8zm-43 24 6-6 15 15-6 6zm94 0-6-6-15 15 6 6z',
  steps: 'M146 164v-28h28v28zm32 0v-54h28v54zm32 0V82h28v82z',
  coins: 'M156 146h72v18h-72zm8-24h72v18h-72zm-12-24h72v18h-72z',
  leaf: 'M154 166c-8-56 28-86 80-84 4 54-22 86-68 78l34-44-46 50z',
  heart: 'M192 168c-70-44-46-96-14-78l14 12 14-12c32-18 56 34-14 78z',
}

export interface Drawing {
  shape: keyof typeof shapes
  ground: string
  ink: string
}

export const plainDrawing: Drawing = { shape: 'sun', ground: '#f2f4f7', ink: '#667085' }

/** The `variant` moves the hills, so that the products of one category don't look all alike. */
export const draw = ({ shape, ground, ink }: Drawing, variant: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 384 240">
    <rect width="384" height="240" fill="${ground}"/>
    <g fill="${ink}" opacity=".14">
      <circle cx="${(variant * 97) % 384}" cy="290" r="130"/><circle cx="${384 - ((variant * 53) % 384)}" cy="330" r="150"/>
    </g>
    <circle cx="192" cy="124" r="74" fill="#fff"/><path d="${shapes[shape]}" fill="${ink}"/>
  </svg>`
