import { html } from 'hono/html'
import { remember, type State } from '../server/state'
import type { Panel } from './panel'

/** A mail or SMS. It isn't really sent, but shown on the developer page `/_local`. */
export interface OutboxEntry {
  kind: 'sms' | 'mail'
  to: string
  text: string
  code?: string
  link?: string
}

/** All mails and text messages, the newest first. */
export const outboxIn = remember((): OutboxEntry[] => [])

export const send = (state: State, message: OutboxEntry) => void outboxIn(state).unshift(message)

/** Creates a code of six digits, to be sent in a message. */
export const newCode = () => String(Math.floor(Math.random() * 1_000_000)).padStart(6, '0')

const entry = ({ kind, to, text, code, link }: OutboxEntry) =>
  html`<li>
    <small>${kind} to ${to}</small><br />${text} ${code ? html`<code>${code}</code>` : ''}
    ${link ? html`<br /><a href="${link}">${link}</a>` : ''}
  </li>`

export const outboxPanel: Panel = {
  title: 'Mails and text messages',
  draw: (state) =>
    html`<ul>
      ${outboxIn(state).map(entry)}
      ${outboxIn(state).length ? '' : html`<li class="quiet">Nothing yet. It appears here by itself.</li>`}
    </ul>`,
  facts: (state) => ({ outbox: outboxIn(state) }),
}
