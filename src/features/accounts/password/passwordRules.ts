import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'

/** What a new password must hold. Each rule is told to the user under its message key. */
export const passwordRules = [
  { label: 'generic.lowerChar', holds: (password: string) => /[a-z]/.test(password) },
  { label: 'generic.upperChar', holds: (password: string) => /[A-Z]/.test(password) },
  { label: 'generic.oneNumber', holds: (password: string) => /[0-9]/.test(password) },
  { label: 'generic.passLength', holds: ({ length }: string) => length >= 8 && length <= 50 },
]

export const isPasswordValid = (password: string) => passwordRules.every(({ holds }) => holds(password))

/** The login takes one byte a character. */
export const fitsLogin = (text: string) => /^[\0-\xff]*$/.test(text)

/** Ask before a new password is sent: with one that the login can't take, its owner would be locked out. */
export function acceptsCharacters(password: string): boolean {
  if (fitsLogin(password)) return true
  hint.notice({ title: getI18n().t('app.passwordCharacters') })
  return false
}
