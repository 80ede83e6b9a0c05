/** The looks of an invented person. Portraits are drawn, so that the demo shows no real faces. */
export interface Look {
  skin: string
  hair: string
  style: keyof typeof hairStyles
  clothes: string
  background?: string
  /**
   * A look has one extra at most, so glasses and a beard can't be combined.
   */
  extra?: keyof typeof extras
}

/** The hair behind the head, and the hair in front of it, for each style. */
const hairStyles = {
  short: ['', 'M61 92c-4-40 18-56 40-56s44 14 38 56c-4-16-12-24-20-28-16 6-34 6-46 0-6 6-10 16-12 28z'],
  long: [
    'M56 96c-2-46 22-62 44-62s46 16 44 62l6 58H50z',
    'M62 94c2-24 12-34 24-40 14 14 34 18 48 18l4 22c6-40-14-56-38-56s-42 16-38 56z',
  ],
  bob: [
    'M54 98c-4-46 22-64 46-64s50 18 46 64c0 14-2 26-8 32H62c-6-6-8-18-8-32z',
    'M62 90c0-18 6-28 14-34h48c8 6 14 16 14 34 6-36-14-50-38-50S56 54 62 90z',
  ],
  bun: [
    'M82 34a18 16 0 1 1 36 0 18 16 0 1 1-36 0z',
    'M61 92c-4-40 16-54 39-54s43 14 39 54c-6-20-20-32-39-32s-33 12-39 32z',
  ],
  curly: [
    'M100 26c-34-4-54 22-50 50-8 16 0 34 12 38h76c12-4 20-22 12-38 4-28-16-54-50-50z',
    'M62 84c4-14 14-24 24-24 8 4 20 4 28 0 10 0 20 10 24 24 2-30-14-44-38-44S60 54 62 84z',
  ],
  scarf: [
    'M50 100c-4-50 22-68 50-68s54 18 50 68l12 66H38z',
    'M60 98c-2-40 16-56 40-56s42 16 40 56c-4-24-18-34-40-34S64 74 60 98z',
  ],
} as const

/**
 * `portrait` puts the hair colour in place of the word HAIR. It replaces the first occurrence
 * only, which is enough for the beard; the glasses have none and stay as they are.
 */
const extras = {
  glasses:
    '<g fill="none" stroke="#3a3f47" stroke-width="3"><circle cx="84" cy="95" r="12"/><circle cx="116" cy="95" r="12"/><path d="M96 95h8"/></g>',
  beard: '<path d="M64 104c2 26 16 42 36 42s34-16 36-42c-8 10-18 8-36 8s-28 2-36-8z" fill="HAIR"/>',
} as const

/**
 * Draws from back to front, because SVG paints later shapes over earlier ones: the hair behind,
 * neck, clothes, face, the extra, the hair in front, and last the eyes and mouth. The eyes
 * therefore show on top of the glasses. Colours go into the attributes unchanged, so they must be
 * plain CSS colours without quotes.
 */
export function portrait({ skin, hair, style, clothes, background = '#dfe9e4', extra }: Look): string {
  // The first path may be empty, as for "short". An empty path draws nothing, so it needs no
  // special case.
  const [behind, before] = hairStyles[style]
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
    <rect width="200" height="200" fill="${background}"/>
    <path d="${behind}" fill="${hair}"/>
    <path d="M84 124h32v30H84z" fill="${skin}"/><path d="M84 138q16 14 32 0v-8H84z" fill="#0002"/>
    <path d="M26 200c2-38 30-52 58-54q16 16 32 0c28 2 56 16 58 54z" fill="${clothes}"/>
    <ellipse cx="100" cy="94" rx="37" ry="45" fill="${skin}"/>
    ${extra ? extras[extra].replace('HAIR', hair) : ''}
    <path d="${before}" fill="${hair}"/>
    <g fill="#2b2320"><circle cx="84" cy="96" r="3.5"/><circle cx="116" cy="96" r="3.5"/></g>
    <path d="M88 117q12 10 24 0" fill="none" stroke="#a8433c" stroke-width="3.5" stroke-linecap="round"/>
  </svg>`
}
