/**
 * A phrase in a paragraph. It is a link if it has an `anchor` or an `anchorKey`. Fields that end in `Key` hold
 * translation keys.
 */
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
