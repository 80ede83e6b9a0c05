import { stripHtml } from '@/core/formats/text'
import { safeMarkup } from '@/design-system/safeMarkup'

const INTRO_LENGTH = 100

/** What a closed card shows of a note. A short text may still have more to show: its formatting. */
export function noteIntro(markup?: string | null) {
  // Cleaned first, or a script's code would pass for text.
  const letters = [...stripHtml(safeMarkup(markup ?? ''))]
  return { text: letters.slice(0, INTRO_LENGTH).join(''), hasMore: (markup?.length ?? 0) > INTRO_LENGTH }
}
