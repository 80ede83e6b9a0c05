const MASK = '***'

/** Fields whose values stay out of the console and of every report. */
const secretField = /password|token$|^(smsCode|ssn|pin|SSOcookie|explicitAuth|Authorization)$/i

/** The same secrets inside a text: in a query, at the end of a path, in a header. */
const secretTexts = [
  // The last one holds a whole address, which can have any of them.
  /((?:password|token|smsCode|ssn|SSOcookie|explicitAuth|deep_link_data)=)[^&#\s"']+/gi,
  /(\/(?:recoveryAccount|activateAccount)\/)[^/?#\s"']+/g,
  /(Basic )[A-Za-z0-9+/=]+/g,
  // Both open a health result: the last part of its address, and the respondent's id.
  /(\/eyJ1c2VySWQi)[^/?#\s"']+/g,
  /(\/respondent\/(?:save\/)?)(?!save\b)[^/?#\s"']+/g,
  // Whoever has it may authorise e-invoicing for a specialist.
  /(\/(?:einvoice-authorization|autorizare-efactura|accountant\/(?:billing|go-to-authorize-url))\/)[^/?#\s"']+/g,
  // What was clicked: an element's label can be somebody's answer.
  /(\[(?:aria-label|title|alt)=")[^"]+/g,
]

/** A copy of the value without its secrets, at any depth. A JSON text is masked as the record that it holds. */
export function maskSecrets(value: unknown): unknown {
  if (typeof value === 'string') return maskText(value)
  if (Array.isArray(value)) return value.map(maskSecrets)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, held]) => [name, secretField.test(name) ? MASK : maskSecrets(held)]),
  )
}

export const holdsSecret = (address: string) => maskText(address) !== address

function maskText(text: string): string {
  if (/^\s*[{[]/.test(text)) {
    try {
      return JSON.stringify(maskSecrets(JSON.parse(text)))
    } catch {
      // Not JSON after all.
    }
  }
  return secretTexts.reduce((masked, secret) => masked.replace(secret, `$1${MASK}`), text)
}

/** Host and path of an address: queries, fragments and tokens stay out of reports. */
export function maskAddress(address: string): string {
  return maskText(address.replace(/[?#].*$/s, ''))
}
