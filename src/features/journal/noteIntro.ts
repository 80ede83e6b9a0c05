import { stripHtml } from '@/core/formats/text'
import { safeMarkup } from '@/design-system/safeMarkup'

const INTRO_LENGTH = 100

/** Where the text goes on below. */
const lineEnd = /<(?:br|\/?(?:p|div|li|h\d|blockquote|pre|tr))\b/gi
const separator = '\u2028'

/** What a closed card shows of a note. A short text may still have more to show: its formatting. */
export function noteIntro(markup?: string | null) {
  // Cleaned first, or a script's code would pass for text.
  const text = stripHtml(safeMarkup(markup ?? '').replace(lineEnd, `${separator}$&`))
  let room = INTRO_LENGTH
  const lines = text.split(separator).map((line) => {
    const letters = [...line].slice(0, room)
    room -= letters.length
    return letters.join('')
  })
  return { lines: lines.filter((line) => line.trim()), hasMore: (markup?.length ?? 0) > INTRO_LENGTH }
}
