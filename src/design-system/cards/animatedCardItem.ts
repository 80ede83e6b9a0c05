export interface AnimatedCardItem {
  src: string
  srcset?: string
  bg: 'sky-blue' | 'pale-pink' | 'mustard' | 'magic-mint'
  title: string
  caption: string
  /** The link's URL, for "Open in new tab". A normal click runs `action` instead. */
  href: string
  action: () => void
  dataTst?: string
}
