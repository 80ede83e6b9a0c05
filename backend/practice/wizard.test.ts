// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { demoAccount } from '../people/records'
import { usualBilling } from '../people/seed/practiceSettings'

/**
 * A complete billing tab, shared by the tests below. Sending it is the last step of the wizard.
 */
const billing = usualBilling({ id: 1, name: 'Irina Toma', place: 'Online' })

it('a specialist’s profile is hidden until the billing step, and the furthest saved step is remembered', async () => {
  const ask = askAs(createBackend(), 'wizard-started')
  const found = async () => (await ask('/api/helpstore/v1/specialists-captions?name=irina toma')).json()

  await ask('/rest/v2/specWizard/personal', { description: '<p>Calm &amp; clear</p><p>More</p>' })
  // The tab just saved comes before this step, so saving an earlier one must not move the progress
  // back.
  expect(await (await ask('/rest/v2/specWizard/lastSavedTab')).text()).toBe('education4')
  expect((await found()).content).toEqual([])

  await ask('/rest/v2/specWizard/billingInfo', billing)
  expect((await found()).content).toMatchObject([{ pemixUrl: 'irina-toma', speciality: 'PARENTING' }])
  // The description is cut to its first paragraph and turned into plain text. The education entry
  // isn't sent here; it was already in the account's draft and must survive the end of the wizard.
  expect(await (await ask('/rest/v2/public/profile-page/irina-toma/profile-model')).json()).toMatchObject({
    profile: { description: 'Calm & clear' },
    educations: [{ denumire: 'Master in family counselling' }],
  })
})

it.each([
  ['RO', 'RON', 'EUR'],
  ['AL', 'EUR', 'RON'],
])(
  'a new specialist from "%s" sets a price in %s, which stays when the first bank account is in %s',
  async (countryId, currency, other) => {
    const backend = createBackend()
    const person = demoAccount(backend, 'nothing')
    // The draft is first created for France, so it starts in EUR.
    person.home = { countryId: 'FR' }
    const ask = askAs(backend, 'nothing')
    const settings = async () => (await ask('/rest/v2/specWizard/settings')).json()
    await ask('/rest/v2/specWizard/professional', { domainCode: 'COACH', mainSpeciality: 'LIFE' })
    // There is no price yet, so the currency still follows the corrected country: RON for RO, EUR
    // for AL. Saving the price of 180 below fixes it.
    person.home = { countryId }
    await ask('/rest/v2/specWizard/cust/settings', { ...(await settings()), price: 180 })
    await ask('/rest/v2/specWizard/billingInfo', {
      ...billing,
      bankAccounts: [{ ...billing.bankAccounts![0], currency: other }],
    })
    expect(await (await ask('/Auth/user/roles')).json()).toMatchObject({ isProvider: true })
    // The bank account is in the other currency, which must not replace that of the existing
    // price.
    expect(await settings()).toMatchObject({ price: 180, currency })
  },
)

it('a client who skips the first steps of the wizard doesn’t become a specialist', async () => {
  const ask = askAs(createBackend(), 'client')
  // Without a main speciality the wizard can't end, and the refusal must come before the roles
  // change.
  expect((await ask('/rest/v2/specWizard/billingInfo', billing)).status).toBe(400)
  expect(await (await ask('/Auth/user/roles')).json()).toMatchObject({ isProvider: false })
})

it.each(['personal', 'professional', 'education', 'billingInfo'])(
  'refuses to show or change the tab "%s" of a colleague',
  async (tab) => {
    const ask = askAs(createBackend(), 'specialist')
    const path = `/rest/v2/specWizard/${tab}?specialistID=2002`
    // The empty body is no valid tab. Getting 403 for it shows that access is checked before the
    // content.
    expect([(await ask(path)).status, (await ask(path, {})).status]).toEqual([403, 403])
  },
)
