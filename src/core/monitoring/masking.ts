const MASK = '***'

/** The names of fields whose values must not appear in error reports. */
const secretField = /password|token$|^(smsCode|ssn|pin|SSOcookie|explicitAuth|Authorization)$/i

/** Patterns for secrets inside a text: in a URL's query, at the end of a URL's path or in a header. */
const secretTexts = [
  // `deep_link_data` contains a whole URL, in which there can be any of the other secrets.
  /((?:password|token|smsCode|ssn|SSOcookie|explicitAuth|deep_link_data)=)[^&#\s"']+/gi,
  /(\/(?:recoveryAccount|activateAccount)\/)[^/?#\s"']+/g,
  /(Basic )[A-Za-z0-9+/=]+/g,
  // These URLs contain a token or a respondent's id. Anyone who has it can open somebody's health test result.
  /(\/eyJ1c2VySWQi)[^/?#\s"']+/g,
  /(\/respondent\/(?:save\/)?)(?!save\b)[^/?#\s"']+/g,
  // These URLs end with a token. Anyone who has it can authorise e-invoicing for a specialist.
  /(\/(?:einvoice-authorization|autorizare-efactura|accountant\/(?:billing|go-to-authorize-url))\/)[^/?#\s"']+/g,
  // These requests contain what was typed into the blog's search, or a voucher that anyone can use.
  /(\/(?:search|useVoucher)\/)[^/?#\s"']+/g,
  // Reports describe the elements that the user has clicked. An element's label can be an answer in a health test.
  /(\[(?:aria-label|title|alt)=")[^"]+/g,
]

/** Returns a copy of a value in which all secrets are masked, at any depth. A JSON text is parsed for this. */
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
      // The text isn't JSON after all, so it is masked as plain text below.
    }
  }
  return secretTexts.reduce((masked, secret) => masked.replace(secret, `$1${MASK}`), text)
}

/** Shortens a URL to its host and path for error reports, and masks tokens in the path. */
export function maskAddress(address: string): string {
  return maskText(address.replace(/[?#].*$/s, ''))
}
