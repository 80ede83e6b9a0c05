export interface AnimatedCardItem {
  src: string
  srcset?: string
  bg: 'sky-blue' | 'pale-pink' | 'mustard' | 'magic-mint'
  title: string
  caption: string
  /** The URL of the link. A click runs `action` instead of opening the URL. */
  href: string
  action: () => void
  dataTst?: string
}
