/*
 * Shows the tester which accounts exist and how to log in as them. The list is drawn from the
 * current state, so changed names, photos and passwords appear in it.
 */
import { html } from 'hono/html'
import type { Panel } from '../local/panel'
import { mainAccountsIn } from './describeDemo'
import { nameOf, photoOf, type Account } from './person'
import { accountsIn } from './records'
import { demoPassword } from './seed/newPerson'

/** Shows an account's password if somebody has changed it. */
const ownPassword = ({ password }: Account) =>
  password && password !== demoPassword ? html`<code>${password}</code>` : ''

const entry = (account: Account) =>
  html`<li>
    ${account.photo && account.photo !== 'broken' ? html`<img src="/rest${photoOf(account)}" alt="" />` : ''}
    <strong>${nameOf(account)}</strong> <small>${account.case}</small><br />
    <code>${account.email}</code> ${ownPassword(account)}
  </li>`

export const accountPanel: Panel = {
  title: 'Who you can be',
  // A Set keeps the first place of each object. The main accounts therefore stand on top and
  // aren't repeated further down, provided that both lists hold the same objects.
  draw: (state) => html`
    <p>Everyone's password is <code>${demoPassword}</code></p>
    <ul>
      ${[...new Set([...mainAccountsIn(state), ...accountsIn(state)])].map(entry)}
    </ul>
  `,
  // `case` is renamed on the way because a reserved word can't name a variable.
  facts: (state) => ({
    accounts: accountsIn(state).map(({ case: word, email, password }) => ({ case: word, email, password })),
  }),
}
