/** One message between a client and a specialist. */
export interface StoredMessage {
  id: number
  from: number
  to: number
  date: number
  /** As it was typed. */
  text: string
  fileId?: number
  isRead: boolean
}

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => escapes[sign] ?? '')

/** The full stop after an address belongs to the sentence. */
const webAddress = /(https?:\/\/[^\s<>"]*[^\s<>".,!?)])/

/** Messages travel as markup: what was typed stays text, with its line breaks, and addresses become links. */
export const markupOf = ({ text }: Pick<StoredMessage, 'text'>) =>
  text
    .split(webAddress)
    .map(escape)
    .map((piece, place) => (place % 2 ? `<a href="${piece}">${piece}</a>` : piece))
    .join('')
    .replace(/\r?\n/g, '<br>')
