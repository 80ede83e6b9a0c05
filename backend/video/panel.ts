/*
 * Draws the developer page's controls for video sessions, together with the latest reports from
 * the participants' browsers. The buttons post to routes under `/_local/video`, and `draw` reads
 * the state again on each call. The event buttons are built from `simulatedEvents`, so a new entry
 * there gets its button here without further work.
 */
import { html } from 'hono/html'
import { button, form, type Panel } from '../local/panel'
import type { State } from '../server/state'
import { simulatedEvents } from './simulatedEvents'
import { demoSettingsIn, videoSessionsIn } from './records'

/**
 * Lines stand session by session, in the order the sessions were created, and within one session
 * the oldest comes first.
 */
const logOf = (state: State) => [...videoSessionsIn(state).values()].flatMap(({ log }) => log)

/**
 * A browser submits only the clicked button's value, so one form serves all events of a party.
 */
const eventButtonsFor = (party: string, title: string) =>
  html`<h3>${title}</h3>
    ${form(
      '/_local/video/happen',
      html`<input type="hidden" name="party" value="${party}" />
        ${Object.entries(simulatedEvents).map(([what, [label]]) => html`<button name="what" value="${what}">${label}</button>`)}`,
    )}`

export const videoPanel: Panel = {
  title: 'Video sessions',
  draw(state) {
    const { isEveryBrowserUnsupported: isUnsupported } = demoSettingsIn(state)
    return html`
      <p>
        Log in as the client in one window and as the specialist in a private one, start a session here, and
        press "Join" in both. The session notices under "From outside" lead to the one started last.
      </p>
      ${button('A session starts now', '/_local/video/session', {})}
      ${button('One for the client who needs an SMS code', '/_local/video/session', { client: 'join-code' })}
      ${button(`This browser is ${isUnsupported ? 'supported again' : 'unsupported'}`, '/_local/video/unsupported', !isUnsupported)}
      ${eventButtonsFor('customer', "In the client's window")}
      ${eventButtonsFor('provider', "In the specialist's window")}
      <ul>
        ${logOf(state)
          .slice(-6)
          .reverse()
          .map((line) => html`<li><small>${line}</small></li>`)}
      </ul>
    `
  },
  // Has the whole log, whereas `draw` shows only its last six lines.
  facts: (state) => ({ videoLog: logOf(state) }),
}
