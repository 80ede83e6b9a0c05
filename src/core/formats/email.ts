// The non-ASCII characters that an e-mail address may contain. Characters above U+FFFF, such as most emoji, are
// rejected.
const wide = '\\u00A0-\\uD7FF\\uF900-\\uFDCF\\uFDF0-\\uFFEF'

const atom = `[a-z\\d!#$%&'*+\\-/=?^_\`{|}~${wide}]+`
const dotAtom = `${atom}(?:\\.${atom})*`

const foldingSpace = '(?:(?:[ \\t]*\\r\\n)?[ \\t]+)?'
const quotable = `[\\x01-\\x08\\x0B\\x0C\\x0E-\\x1F\\x7F!\\x23-\\x5B\\x5D-\\x7E${wide}]`
const escaped = `\\\\[\\x01-\\x09\\x0B\\x0C\\x0D-\\x7F${wide}]`
const quotedText = `"(?:${foldingSpace}(?:${quotable}|${escaped}))*${foldingSpace}"`

// This matches several domain labels at once, with their dots. A pattern that matches each label on its own could take
// very long to reject an invalid address.
const run = (ends: string) => `[${ends}${wide}](?:[a-z\\d\\-._~${wide}]*[${ends}${wide}])?`
const domain = `${run('a-z\\d')}\\.${run('a-z')}\\.?`

const emailAddress = new RegExp(`^(?:${dotAtom}|${quotedText})@${domain}$`, 'i')

export function isValidEmail(text: string): boolean {
  return emailAddress.test(text)
}
