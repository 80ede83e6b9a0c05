/** A phrase inside a paragraph, shown as a link when it has an address. A `…Key` names a message. */
export interface SlideSubstring {
  text?: string
  textKey?: string
  class?: string
  anchor?: string
  anchorKey?: string
  target?: '_blank'
}

/** A paragraph of the onboarding slides. With substrings `text` is the message whose places they fill. */
export interface SlideParagraph {
  text: string
  substrings?: SlideSubstring[]
  class?: string
  /** Shown in a round badge before the paragraph. */
  listNumber?: string
}
