import type { State } from '../server/state'
import { nameOf } from './person'
import { demoAccount } from './records'
import { demoPassword } from './seed/newPerson'

const mainCases = ['client', 'specialist', 'company', 'newcomer', 'admin']

/** Those to begin with. */
export const mainAccountsIn = (state: State) => mainCases.map((word) => demoAccount(state, word))

/** What a server tells at its start: who one can be in the app, and where their mails arrive. */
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
