import { stripHtml } from '@/core/formats/text'
import { safeMarkup } from '@/design-system/safeMarkup'

const INTRO_LENGTH = 100

/** Tags at which the text continues on a new line. */
const lineEnd = /<(?:br|\/?(?:p|div|li|h\d|blockquote|pre|tr))\b/gi
const separator = '\u2028'

/**
 * Returns the beginning of a note as plain text. If `hasMore` is true, the note gets a "View more" button. Even a short
 * text can have more to show, namely its formatting, so `hasMore` depends on the length of the markup.
 */
export function noteIntro(markup?: string | null) {
  // The markup is sanitised first. Otherwise a script's code would show up as text.
  const text = stripHtml(safeMarkup(markup ?? '').replace(lineEnd, `${separator}$&`))
  let room = INTRO_LENGTH
  const lines = text.split(separator).map((line) => {
    const letters = [...line].slice(0, room)
    room -= letters.length
    return letters.join('')
  })
  return { lines: lines.filter((line) => line.trim()), hasMore: (markup?.length ?? 0) > INTRO_LENGTH }
}
