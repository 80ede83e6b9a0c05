/*
 * Lists the inputs that the claim routes accept or refuse, built from the same seed data that the
 * rules use, so that the panel follows changes there.
 */
import { html } from 'hono/html'
import type { Panel } from '../../local/panel'
import { claimCodes, corvaneRefusals, corvaneSubscriber, employerDomains } from './seed'

/**
 * Any name before the @ works, because only the domain is compared. 69555123 can buy because it is
 * neither the subscriber nor a refused number.
 */
const inputs = [
  ...Object.keys(employerDomains).map((domain) => ['Company address (code by mail)', `anybody@${domain}`]),
  ...claimCodes.map(({ what, code }) => [what, code]),
  ['Corvane number with a subscription', corvaneSubscriber],
  ['Corvane number that can buy one', '69555123'],
  ...Object.entries(corvaneRefusals).map(([number, refusal]) => [
    `Corvane number refused with ${refusal}`,
    number,
  ]),
]

export const claimPanel: Panel = {
  title: 'What activates benefits',
  draw: () =>
    html`<ul>
      ${inputs.map(([what, input]) => html`<li><small>${what}</small><br /><code>${input}</code></li>`)}
    </ul>`,
}
