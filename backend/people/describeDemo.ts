import type { State } from '../server/state'
import { nameOf } from './person'
import { demoAccount } from './records'
import { demoPassword } from './seed/newPerson'

const mainCases = ['client', 'specialist', 'company', 'newcomer', 'admin']

/** The demo accounts to try first. */
export const mainAccountsIn = (state: State) => mainCases.map((word) => demoAccount(state, word))

/** Returns the text that the server prints at its start: the demo accounts, and where their mails arrive. */
export function describeDemo(state: State, origin: string): string {
  const accounts = mainAccountsIn(state).map(
    (account) => `  ${account.case.padEnd(12)} ${account.email.padEnd(22)} ${nameOf(account)}`,
  )
  return [
    `Log in with the password ${demoPassword} as`,
    ...accounts,
    '',
    `All accounts, their mails and text messages: ${origin}/_local`,
  ].join('\n')
}
