import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'

/** The rules for a new password. `label` is the translation key that tells the user about the rule. */
export const passwordRules = [
  { label: 'generic.lowerChar', holds: (password: string) => /[a-z]/.test(password) },
  { label: 'generic.upperChar', holds: (password: string) => /[A-Z]/.test(password) },
  { label: 'generic.oneNumber', holds: (password: string) => /[0-9]/.test(password) },
  { label: 'generic.passLength', holds: ({ length }: string) => length >= 8 && length <= 50 },
]

export const isPasswordValid = (password: string) => passwordRules.every(({ holds }) => holds(password))

/** The login encodes name and password with `btoa`, which only takes characters of one byte. */
export const fitsLogin = (text: string) => /^[\0-\xff]*$/.test(text)

/** Call this before a new password is sent. The user could never log in with a password that `btoa` can't encode. */
export function acceptsCharacters(password: string): boolean {
  if (fitsLogin(password)) return true
  hint.notice({ title: getI18n().t('app.passwordCharacters') })
  return false
}
