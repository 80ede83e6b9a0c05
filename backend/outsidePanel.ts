/*
 * Draws the controls that send events to the app as if they came from a phone, a notice or a link.
 * Each drawn button carries its address and its JSON body in data attributes, and one click
 * listener in the page's script posts them. The link form has no such attributes and builds its
 * message when it is submitted. The events are made anew from the state at each drawing, because
 * one notice needs the id of a provider.
 */
import { html } from 'hono/html'
import type { PushNotification } from '@/plugins/push'
import type { SocketMessage } from './sockets'
import type { State } from './state'

/**
 * Pairs the button's label with the event. The title appears in both, since the event carries the
 * notice's own words as well.
 */
const notice = (title: string, additionalData: PushNotification['additionalData']) =>
  [title, { type: 'noticeTapped', data: { title, additionalData } }] as const

/** Everything that can reach a phone from outside, by what its button says. */
const events = ({ accounts }: State): Record<string, (readonly [label: string, event: SocketMessage])[]> => {
  const appUuid = 'demo'
  // The first provider among the accounts. If there is none, the id is undefined and JSON leaves
  // it out of the message.
  const partner = accounts.find(({ roles }) => roles.isProvider)
  return {
    'Tap a notice': [
      notice('Your session is in an hour', { tag: 'APP_REMINDER', beforeStartMinutes: '60', appUuid }),
      notice('Your session is in 5 minutes', { tag: 'APP_REMINDER', beforeStartMinutes: '5', appUuid }),
      notice('Your session is open', { tag: 'APP_STATUS_CHANGED.READY', appUuid }),
      notice('Appointment booked', { tag: 'APP_STATUS_CHANGED.BOOKED', appUuid }),
      notice('Appointment closed', { tag: 'APP_STATUS_CHANGED.CLOSED', appUuid }),
      notice('New message', { tag: 'NEW_MESSAGE_RECEIVED', id: partner?.details.id }),
      notice('Help request', { tag: 'PROACTIVE_SEARCH' }),
    ],
    'The phone itself': [
      ['Back button', { type: 'shellEvent', data: 'backbutton' }],
      ['Go offline', { type: 'shellEvent', data: 'offline' }],
      ['Go online', { type: 'shellEvent', data: 'online' }],
    ],
  }
}

/** By the words that stand on the buttons; the app looks at its next start. */
export const updates: Record<string, { version: string; mandatory: boolean }> = {
  none: { version: '4.4.5', mandatory: false },
  optional: { version: '99.0.0', mandatory: false },
  mandatory: { version: '99.0.0', mandatory: true },
}

/**
 * The `html` helper escapes the quotes in the JSON, so they don't end the attribute, and the
 * browser turns them back when the script reads it. A plain word is made into JSON too: none
 * becomes "none" with its quotes.
 */
const button = (label: string, address: string, body: unknown) =>
  html`<button type="button" data-address="${address}" data-body="${JSON.stringify(body)}">${label}</button>`

/**
 * The script passes on a button's body unchanged, because it is JSON already, whereas the link's
 * message is still an object and has to be converted. Clicks on anything without an address are
 * ignored. The form's own submission is prevented, as it would reload the page.
 */
export const outsidePanel = (state: State) => html`
  <h2>From outside</h2>
  <p>Reaches the open app; a notice or a link also starts a closed one.</p>
  ${Object.entries(events(state)).map(
    ([title, buttons]) =>
      html`<section>
        <h3>${title}</h3>
        ${buttons.map(([label, event]) => button(label, '/_local/fire', event))}
      </section>`,
  )}
  <section>
    <h3>Open a link</h3>
    <form id="link">
      <input name="address" value="/customer/appointments?from=mail" aria-label="Link" />
      <button>Open</button>
    </form>
  </section>
  <section>
    <h3>Update offered at the next start</h3>
    ${Object.keys(updates).map((kind) => button(kind, '/_local/update', kind))}
  </section>
  <script>
    const post = (address, body) =>
      fetch(address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body })
    document.addEventListener('click', ({ target }) => {
      if (target.dataset.address) post(target.dataset.address, target.dataset.body)
    })
    document.getElementById('link').onsubmit = (event) => {
      event.preventDefault()
      post('/_local/fire', JSON.stringify({ type: 'link', data: event.target.address.value }))
    }
  </script>
`
