/*
 * Checks the premium tab's expiry date and its checkbox for automatic renewal, above all how the
 * checkbox settles after a slow, failed or lost save.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import PremiumAccount from './PremiumAccount.vue'

const path = '/rest/v2/specWizard/premium'

it.each([
  ['stays off when that is saved', true, false],
  ['is ticked again when that fails', new Error(), true],
  ['stays off when that is saved but the reply is lost', new Error(), false],
])('sends one change of the renewal at a time, and the checkbox %s', async (_, outcome, stored) => {
  const { reply, arrive } = laterReply()
  // Months count from 0, so 4 is May. The date is built in local time, which keeps the expected
  // text independent of the time zone.
  const account = { premiumExpiryDate: new Date(2031, 4, 6, 9, 5).getTime(), autoRenew: true }
  const asked = answerRequests({ [`GET ${path}`]: account, [`POST ${path}`]: reply })
  const tab = await mountApp(PremiumAccount)
  expect(tab.findAll('input').map(({ element }) => element.value)).toContain('06 May 2031 09:05')

  const box = () => tab.get('[role=checkbox]')
  await box().trigger('click')
  // The second click comes while the first change is still being saved, and it must not send
  // another.
  await box().trigger('click')
  // Changes what later GET requests return. The last two cases both fail and differ only in this
  // value, so the checkbox has to follow the stored state.
  account.autoRenew = stored
  arrive(outcome)
  await flushPromises()
  expect(asked.flatMap(({ body }) => body ?? [])).toEqual([{ autoRenew: false }])
  expect(box().attributes('aria-checked')).toBe(String(stored))
})

it('disables the renewal without a premium account', async () => {
  answerRequests({ [`GET ${path}`]: { email: 'ana@example.com' } })
  expect((await mountApp(PremiumAccount)).get('[role=checkbox]').attributes('aria-disabled')).toBe('true')
})
