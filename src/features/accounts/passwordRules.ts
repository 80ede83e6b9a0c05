/** What a new password must hold. Each rule is told to the user under its message key. */
export const passwordRules = [
  { label: 'generic.lowerChar', holds: (password: string) => /[a-z]/.test(password) },
  { label: 'generic.upperChar', holds: (password: string) => /[A-Z]/.test(password) },
  { label: 'generic.oneNumber', holds: (password: string) => /[0-9]/.test(password) },
  { label: 'generic.passLength', holds: ({ length }: string) => length >= 8 && length <= 50 },
]

export const isPasswordValid = (password: string) => passwordRules.every(({ holds }) => holds(password))
