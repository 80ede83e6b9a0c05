import { decodeHtmlEntities, stripTags } from '@/core/formats/text'

/** Marks a dose that the doctor has crossed out. Otherwise, the plain text would tell the patient to take it. */
const markStruck = (markup: string) =>
  markup.replace(/<(strike|s|del)\b[^>]*>(.*?)<\/\1>/gi, '[crossed out: $2]')

function markItems(markup: string): string {
  const lists: { isNumbered: boolean; items: number }[] = []
  return markup.replace(/<(\/?[ou]l|li)\b[^>]*>(?: ?<(?:p|div)\b[^>]*>)?/gi, (_, tag: string) => {
    const name = tag.toLowerCase()
    const list = lists.at(-1)
    if (name === 'li') return list?.isNumbered ? `\n${++list.items}. ` : '\n• '
    if (name.startsWith('/')) lists.pop()
    else lists.push({ isNumbered: name === 'ol', items: 0 })
    return '\n'
  })
}

/** A note as plain text: a line for each paragraph, each item of a list and each row of a table. */
export function linesOf(markup: string): string[] {
  const flowing = markup.replace(/<(script|style)\b.*?<\/\1>/gis, '').replace(/\s+/g, ' ')
  const broken = markItems(markStruck(flowing))
    .replace(/<\/t[dh]> ?(?=<t[dh]\b)/gi, ' | ')
    .replace(/<\/?(p|div|br|hr|h\d|pre|blockquote|tr)\b/gi, '\n$&')
  return decodeHtmlEntities(stripTags(broken))
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
}
