/*
 * Draws the section of the developer page that plays the part of the phone. `events` builds the
 * sample events from the current state, and `draw` makes a button for each, aimed at
 * `/_local/fire`. The update buttons go to `/_local/update` instead and carry just the name of an
 * entry in `updates`, where the server looks it up.
 */
import { html } from 'hono/html'
import type { PushNotification } from '@/plugins/push'
import { button, form, type Panel } from '../local/panel'
import { demoAccount } from '../people/records'
import type { SocketMessage } from '../server/sockets'
import type { State } from '../server/state'
import { demoSettingsIn } from '../video/records'
import { updates } from './seed'

/**
 * The title is both the button's label and the title inside the event. Without `as const`, the
 * result would be a plain array, which doesn't fit the pairs that `events` declares.
 */
const notice = (title: string, additionalData: PushNotification['additionalData']) =>
  [title, { type: 'noticeTapped', data: { title, additionalData } }] as const

/** Buttons on the developer page `/_local` that simulate what happens on a phone, such as a lost connection. */
const events = (state: State): Record<string, (readonly [label: string, event: SocketMessage])[]> => {
  // Read at each drawing, so the notices about a session carry the id that the state holds at that
  // moment.
  const appUuid = demoSettingsIn(state).demoSessionId
  return {
    'Tap a notice': [
      notice('Your session is in an hour', { tag: 'APP_REMINDER', beforeStartMinutes: '60', appUuid }),
      notice('Your session is in 5 minutes', { tag: 'APP_REMINDER', beforeStartMinutes: '5', appUuid }),
      notice('Your session is open', { tag: 'APP_STATUS_CHANGED.READY', appUuid }),
      notice('Appointment booked', { tag: 'APP_STATUS_CHANGED.BOOKED', appUuid }),
      notice('Appointment closed', { tag: 'APP_STATUS_CHANGED.CLOSED', appUuid }),
      notice('New message for the client', {
        tag: 'NEW_MESSAGE_RECEIVED',
        id: demoAccount(state, 'specialist').id,
      }),
      notice('Help request', { tag: 'PROACTIVE_SEARCH' }),
    ],
    'The phone itself': [
      ['Back button', { type: 'shellEvent', data: 'backbutton' }],
      ['Go offline', { type: 'shellEvent', data: 'offline' }],
      ['Go online', { type: 'shellEvent', data: 'online' }],
    ],
  }
}

export const outsidePanel: Panel = {
  title: 'From outside',
  // In the link form, the field names are the keys of the event: the input supplies `data`, and
  // the button supplies `type` with the value `link`.
  draw: (state) => html`
    <p>The open app gets these at once. If none is open, they wait until it is opened again.</p>
    ${Object.entries(events(state)).map(
      ([title, buttons]) =>
        html`<h3>${title}</h3>
          ${buttons.map(([label, event]) => button(label, '/_local/fire', event))}`,
    )}
    <h3>Open a link</h3>
    ${form(
      '/_local/fire',
      html`<input name="data" value="/customer/appointments?from=mail" aria-label="Link" />
        <button name="type" value="link">Open</button>`,
    )}
    <h3>Update offered at the next start</h3>
    ${Object.keys(updates).map((kind) => button(kind, '/_local/update', kind))}
  `,
}
