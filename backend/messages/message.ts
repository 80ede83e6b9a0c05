/** One message between a client and a specialist. */
export interface StoredMessage {
  id: number
  from: number
  to: number
  /** The sender wrote as a client. Specialists can be clients of their colleagues. */
  asClient: boolean
  date: number
  /** The text as it was typed, without any markup. */
  text: string
  fileId?: number
  isRead: boolean
}

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const escape = (text: string) => text.replace(/[&<>"]/g, (sign) => escapes[sign] ?? '')

/** Matches a web address, but not the full stop or comma that may follow it in a sentence. */
const webAddress = /(https?:\/\/[^\s<>"]*[^\s<>".,!?)])/

/** Messages are sent as HTML: the typed text is escaped, its line breaks are kept, and web addresses become links. */
export const markupOf = ({ text }: Pick<StoredMessage, 'text'>) =>
  text
    .split(webAddress)
    .map(escape)
    .map((piece, place) => (place % 2 ? `<a href="${piece}">${piece}</a>` : piece))
    .join('')
    .replace(/\r?\n/g, '<br>')
