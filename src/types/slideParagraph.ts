/** A phrase in a paragraph. With `anchor` or `anchorKey`, it is a link. Fields that end in `Key` are translation keys. */
export interface SlideSubstring {
  text?: string
  textKey?: string
  class?: string
  anchor?: string
  anchorKey?: string
  target?: '_blank'
}

/**
 * A paragraph on an onboarding slide. If it has `substrings`, `text` is a translation key, and the substrings fill the
 * placeholders of the translated text.
 */
export interface SlideParagraph {
  text: string
  substrings?: SlideSubstring[]
  class?: string
  /** Shown in a round badge before the paragraph. */
  listNumber?: string
}
