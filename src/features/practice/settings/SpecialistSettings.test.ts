/*
 * Tests the settings page for specialists, clients in the wizard and administrators. `open` signs
 * in, mounts the page with a store and waits until its fields are there; it returns helpers that
 * find a field, save the page and list the saves sent. The tests then check which settings are
 * locked, what is refused, where a save goes and what it changes in the store.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { loadTexts } from '@/i18n'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import type { ProfileTab } from '@/features/profileTabs'
import { createStore } from '@/store'
import SpecialistSettings from './SpecialistSettings.vue'

const backend = useLocalBackend()

/**
 * `word` selects the account. The store is new for each call unless one is passed in, which lets a
 * test visit the page twice with the same state.
 */
async function open(word: string, { props = {}, replies = {}, store = createStore() } = {}) {
  const { details } = await backend.signIn(word)
  store.state.userInfo.userHasPremium = details.premium
  const asked = answerRequests(replies, backend.answer)
  const tab = await mountApp(SpecialistSettings, { props, store })
  await expect.poll(() => tab.text()).toContain('Meeting preferences')
  await flushPromises()
  return {
    tab,
    store,
    // Matches the beginning of the label, because some labels end with a mark such as " *" or "
    // %".
    field: (label: string) => tab.get<HTMLInputElement>(`input[aria-label^="${label}"]`),
    saves: () => asked.map(({ request }) => request).filter((request) => /^POST.*settings/.test(request)),
    save: () => (tab.vm as unknown as ProfileTab).save(),
  }
}

it.each([
  ['specialist', 6],
  ['premium', 0],
])('for the account "%s", locks %i settings besides the fees and the free sessions', async (word, count) => {
  const { tab } = await open(word)
  // The 3 are the fees and the free sessions, locked for both accounts. That makes 9 locked
  // controls for "specialist" and 3 for "premium".
  expect(tab.findAll('.q-field--disabled, .q-checkbox.disabled')).toHaveLength(count + 3)
  expect(tab.findAll('.q-checkbox').at(-1)?.classes()).not.toContain('disabled')
})

// A title of one space counts as empty, and a price of 30 is below the minimum of 50.
it.each([
  ['Session title', ' ', 'Session title'],
  ['Default price', '30', 'cannot be lower then 50'],
])('refuses the field "%s" with the value "%s"', async (label, value, marked) => {
  const page = await open('specialist')
  const scroll = vi.spyOn(Element.prototype, 'scrollIntoView')
  await page.field(label).setValue(value)
  await page.save()
  // `contexts` holds the element of each call, so this proves a single scroll, to the field with
  // the error.
  expect(scroll.mock.contexts).toEqual([page.tab.get('.q-field--error').element])
  expect(page.tab.get('.setting-row:has(.q-field--error)').text()).toContain(marked)
  expect(page.tab.emitted()).toHaveProperty('validationError')
  expect(page.saves()).toEqual([])
})

it('uses the saved price for new appointments, and after its notice the saved language for the app', async () => {
  await loadTexts(['ro'])
  const told = vi.spyOn(notify, 'success')
  const { store, field, save } = await open('specialist')
  // Asked for before the save, so that the same action afterwards must give the new price, not the
  // settings from before.
  await store.dispatch('userInfo/getProfileSettingsWithoutClients')
  // With EUR, the price of 30 that the previous test refuses is accepted.
  Object.assign(store.state.profile.settingsTabData, { currency: 'EUR', language: 'RO' })
  await field('Default price').setValue('30')
  await save()
  // The English text shows that the notice came before the app changed to Romanian.
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ text: 'Information saved successfully!' }))
  const offered = await store.dispatch('userInfo/getProfileSettingsWithoutClients')
  expect(offered).toMatchObject({ defaultPrice: 30, currency: 'EUR' })
  expect(store.state.userInfo.userLang).toBe('RO')
})

it('loads the currencies again after a failure, and after a change of country', async () => {
  const currencies = vi.fn().mockReturnValueOnce(new Error('offline')).mockReturnValue([])
  const { tab, store } = await open('specialist', {
    replies: { 'GET /rest/v2/provider/settings/currencies': currencies },
  })
  await tab.get('[role=alert] button').trigger('click')
  await vi.waitFor(() => expect(tab.find('[role=alert]').exists()).toBe(false))

  // Replacing the personal details stands for a change of country. With the failed load and the
  // retry, this makes three requests.
  store.commit('profile/setPersonalOnFile', { details: {} })
  await flushPromises()
  expect(currencies).toHaveBeenCalledTimes(3)
})

it('emits only "saveError" when a save fails, and on the next visit shows the user’s edit and the new number of free meetings', async () => {
  const replies = { 'POST /rest/v2/specWizard/prov/settings': new Error() }
  const { tab, store, field, save } = await open('specialist', { replies })
  await field('Session title').setValue('Talk')
  await save()
  // `[[]]` means one event without arguments, and `undefined` that "saved" was never emitted.
  expect([tab.emitted('saveError'), tab.emitted('saved')]).toEqual([[[]], undefined])
  tab.unmount()

  // The second visit keeps the store, which holds the unsaved title, but gets a new count of free
  // meetings. "Talk" must survive while 77 replaces the old number.
  const counted = { 'GET /rest/v2/provider/settings/settingsWithoutClients': { profileID: 1, freeMeets: 77 } }
  const next = await open('specialist', { store, replies: counted })
  expect(['Session title', 'Free Sessions'].map((label) => next.field(label).element.value)).toEqual([
    'Talk',
    '77',
  ])
})

it('requires no currency in the wizard, and doesn’t offer to delete the account there', async () => {
  const page = await open('client', { props: { userRole: 'cust', wizard: true, hideDeleteAndExport: true } })
  // A price without a currency must pass here, and the label "Currency" must lack its asterisk.
  Object.assign(page.store.state.profile.settingsTabData, { price: 150, currency: '' })
  await page.save()
  expect(page.saves()).toEqual(['POST /rest/v2/specWizard/cust/settings'])
  expect(page.tab.emitted()).toHaveProperty('saved')
  expect(page.tab.text()).not.toMatch(/Currency\*|Delete & Export/)
})

it('lets an administrator change a specialist’s settings without changing the app’s language', async () => {
  const page = await open('admin', { props: { userRole: 'cust', specialistId: 2002 } })
  await page.save()
  // The given `specialistId` decides the address: the save goes to the specialist's settings
  // although `userRole` is "cust".
  expect(page.saves()).toEqual(['POST /rest/v2/specWizard/prov/settings?specialistID=2002'])
  expect(page.field('This is your safety buffer').element.disabled).toBe(false)
  // Stays empty, unlike after a specialist's own save, which sets the language of the app.
  expect(page.store.state.userInfo.userLang).toBe('')
})
