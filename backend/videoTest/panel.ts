/*
 * Shows whether the simulated line is slow or fast, with a button that posts the opposite setting
 * to the server.
 */
import { html } from 'hono/html'
import { button, type Panel } from '../local/panel'
import { lineIn } from './routes'

export const videoTestPanel: Panel = {
  title: 'The network test',
  draw(state) {
    const { isSlow } = lineIn(state)
    return html`<p>The line is ${isSlow ? 'slow' : 'fast'}.</p>
      ${button(isSlow ? 'Make it fast' : 'Make it slow', '/_local/videoTest/line', { isSlow: !isSlow })}`
  },
}
