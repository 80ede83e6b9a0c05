export type CardSize = 'smallCard' | 'mediumCard' | 'largeCard'

/** The greatest width in pixels of extra small, small, medium and large windows. Wider ones are extra large. */
const widthBounds = [420, 560, 768, 1200]

/** How many cards fit on a slide, for each of the five classes of window width. */
const cardsPerSlide: Record<CardSize, number[]> = {
  smallCard: [1, 2, 3, 4, 6],
  mediumCard: [1, 1, 2, 3, 4],
  largeCard: [3, 3, 3, 3, 3],
}

/** How many cards fit on a slide. A nested carousel has less room, so it shows one card fewer. */
export function slideCapacity(windowWidth: number, cardSize: CardSize, nested = false): number {
  const widthClass = widthBounds.filter((bound) => windowWidth > bound).length
  const count = cardsPerSlide[cardSize][widthClass] ?? 1
  return nested && count > 1 ? count - 1 : count
}

export function groupItems<Item>(items: Item[], capacity: number): Item[][] {
  const slides = Math.max(Math.ceil(items.length / capacity), 1)
  return Array.from({ length: slides }, (_, slide) => items.slice(slide * capacity, (slide + 1) * capacity))
}
