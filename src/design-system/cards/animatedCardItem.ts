export interface AnimatedCardItem {
  src: string
  srcset?: string
  bg: 'sky-blue' | 'pale-pink' | 'mustard' | 'magic-mint'
  title: string
  caption: string
  /** The address of the link. A click runs `action` instead. */
  href: string
  action: () => void
  dataTst?: string
}
