import { demoPassword, seedAccounts } from './seed/accounts'

/** What a server tells at its start: who one can be in the app, and where their mails arrive. */
export function describeDemo(origin: string): string {
  const accounts = seedAccounts().map(
    ({ case: word, email, details }) => `  ${word.padEnd(12)} ${email.padEnd(22)} ${details.fullName}`,
  )
  return [
    `Log in with the password ${demoPassword} as`,
    ...accounts,
    '',
    `Mails, text messages and fresh data: ${origin}/_local`,
  ].join('\n')
}
