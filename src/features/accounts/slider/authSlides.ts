const pictures = import.meta.glob<string>('./images/*.svg', {
  eager: true,
  import: 'default',
  query: '?no-inline',
})

const slide = (name: string, color: string, isDark = false) => ({
  name,
  picture: pictures[`./images/${name}.svg`],
  text: `signup.slider.${name}`,
  color,
  isDark,
})

/** Slides with reasons to join as a specialist. */
export const specialistSlides = [
  slide('slide1', '#5bcaf5'),
  slide('slide2', '#0266b4', true),
  slide('slide3', '#5bcaf5'),
  slide('slide4', '#0266b4', true),
  slide('slide5', '#5bcaf5'),
]

export function shuffled<Item>(items: Item[]): Item[] {
  const copy = [...items]
  for (let last = copy.length - 1; last > 0; last--) {
    const chosen = Math.floor(Math.random() * (last + 1))
    ;[copy[last], copy[chosen]] = [copy[chosen]!, copy[last]!]
  }
  return copy
}
