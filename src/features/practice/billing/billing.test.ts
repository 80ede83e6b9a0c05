/*
 * Tests the billing details, from single rules to the whole tab. `open` signs in as a specialist,
 * mounts the tab, and collects its events in order along with the requests it sends. Some tests
 * change `practice`, the back end's own record, as if something had happened elsewhere, or read it
 * to see what was stored.
 */
import { QSelect } from 'quasar'
import { expect, it, vi } from 'vitest'
import { nextInvoiceNumber } from '@/core/formats/invoiceNumber'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify } from '@/core/notices/notify'
import TypeaheadSelect from '@/design-system/controls/TypeaheadSelect.vue'
import type { ProfileTab } from '@/features/profileTabs'
import { createStore } from '@/store'
import { usualBilling } from '../../../../backend/people/seed/practiceSettings'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import SpecialistSettings from '../settings/SpecialistSettings.vue'
import BankAccountRow from './BankAccountRow.vue'
import BillingEntity from './BillingEntity.vue'
import { accountsFault, isEntityValid } from './billingRules'

// With the question to the user mocked, a test can set the answer in advance.
vi.mock('@/core/notices/confirmation')
const { answer, signIn } = useLocalBackend()
const checking = 'POST /rest/v2/specWizard/checkProductsForOtherCurrencies'
const saving = 'POST /rest/v2/specWizard/billingInfo'

// Leading zeros keep the width, as in 0099 and 0100. The number with 17 digits is beyond what a
// JavaScript number holds exactly, so plain arithmetic would lose the last digit.
it.each([
  ['0099', '0100'],
  ['0000', '0001'],
  ['0', '1'],
  ['999', '1000'],
  ['20261227000000001', '20261227000000002'],
  ['012.5', '013.5'],
])('after the invoice number %s comes %s', (last, next) => expect(nextInvoiceNumber(last)).toBe(next))

const account = (currency: string, iban = 'RO49') => ({ currency, iban, bankName: 'Bank' })

// The order of the checks matters: two accounts without a currency count as duplicates, and this
// is reported before the missing fields. An IBAN that is just a space counts as missing.
it.each([
  [[], 'alertMandatoryBankAccount'],
  [[account(''), account('')], 'onlyOneCurrencyAllowed'],
  [[account('RON'), account('EUR', ' ')], 'alertMandatoryFieldsBankAccount'],
  [[account('RON'), account('EUR')], undefined],
])('finds the error in the accounts %j: %s', (accounts, fault) =>
  expect(accountsFault(accounts)?.split('.').at(-1)).toBe(fault),
)

// A VAT rate of 0 is a value, not an empty field. A country code without a phone number is fine,
// but not the reverse. A number with 11 digits only gets a warning from `phoneWarning`, so it
// doesn't block a save.
it.each([
  [{ vat: '0', phoneCountryCode: 'Romania (+40)' }, true],
  [{ phoneCountryCode: 'Romania (+40)', phoneNumber: '12345678901' }, true],
  [{ phoneNumber: '0712345678' }, false],
  [{ zipCode: ' ' }, false],
  [{ invoiceNr: '-1' }, false],
])('accepts billing details with %o: %s', (fields, isValid) =>
  expect(isEntityValid({ ...usualBilling({ id: 1, name: 'Ana', place: 'Online' }), ...fields })).toBe(
    isValid,
  ),
)

async function open(replies = {}) {
  const { practice } = await signIn('specialist')
  const asked = answerRequests(replies, answer)
  const answers: string[] = []
  const listeners = ['Saved', 'SaveError', 'SaveCanceled', 'ValidationError'].map((name) => [
    `on${name}`,
    () => answers.push(name),
  ])
  // The test holds the store itself, so it can change the tab's state or share it with a second
  // tab.
  const store = createStore()
  const tab = await mountApp(BillingEntity, { props: Object.fromEntries(listeners), store })
  await vi.waitFor(() => tab.get('.bank-account'))
  // Finds the first matching request, so after several saves it still returns the oldest body.
  const bodyOf = (wanted: string) => asked.find(({ request }) => request === wanted)?.body
  return { tab, store, practice: practice!, answers, bodyOf, save: (tab.vm as unknown as ProfileTab).save }
}

it.each([
  ['the check', { [checking]: () => Response.json({ errorMessage: 'Down' }, { status: 500 }) }],
  ['the save', { [saving]: new TypeError('offline') }],
])('shows a notice when %s fails, and emits only "saveError"', async (_, replies) => {
  const told = vi.spyOn(notify, 'error').mockReturnValue(() => {})
  const { answers, save } = await open(replies)
  await save()
  expect(answers).toEqual(['SaveError'])
  expect(told).toHaveBeenCalledOnce()
})

it('also saves a bank account that the user typed but didn’t add, and has all currencies of the country checked', async () => {
  const { tab, answers, bodyOf, save } = await open()
  Object.assign(tab.getComponent(BankAccountRow).props('modelValue'), account('EUR', 'DE89'))
  await save()
  // The list still has an account in this currency.
  expect([answers, bodyOf(saving)]).toEqual([['ValidationError'], undefined])

  await tab.get('[aria-label="Delete EUR"]').trigger('click')
  await save()
  expect(bodyOf(saving)).toMatchObject({ bankAccounts: [{ currency: 'RON' }, { iban: 'DE89' }] })
  expect(bodyOf(checking)).toEqual({ currencies: ['RON', 'EUR'], countryCode: 'RO' })
})

it('if the invoice number has risen since the page was opened, saves the new number, unless the user has typed another', async () => {
  const { tab, practice, bodyOf, save } = await open()
  // Raises the stored number while the tab still holds the one it loaded.
  practice.billing!.invoiceNr = '0105'
  await save()
  expect(bodyOf(saving)).toMatchObject({ invoiceNr: '0105' })

  await tab.get('input[inputmode=numeric]').setValue('0300')
  practice.billing!.invoiceNr = '0106'
  await save()
  // Read from the record, since `bodyOf` would return the body of the first save.
  expect(practice.billing!.invoiceNr).toBe('0300')
})

it('only fills in a missing VAT rate when the country is chosen again', async () => {
  const { tab, store, answers, save } = await open()
  store.state.profile.billingTabData.vat = ''
  // This save is refused because the VAT rate is required. It accounts for the one event expected
  // below.
  await save()
  // Choosing the same country again fills in the rate of 19 and leaves both bank accounts alone.
  tab.getComponent(TypeaheadSelect).getComponent(QSelect).vm.toggleOption({ label: 'Romania', value: 'RO' })
  expect(answers).toEqual(['ValidationError'])
  expect(store.state.profile.billingTabData).toMatchObject({
    vat: '19',
    bankAccounts: [{ currency: 'RON' }, { currency: 'EUR' }],
  })
})

it('saves another country only if the user agrees that products are deactivated', async () => {
  const { tab, store, practice, answers, save } = await open()
  // The settings tab is mounted just to load its data into the shared store. The data stays there
  // after `unmount`, with a price of 100 that was never saved.
  const settings = await mountApp(SpecialistSettings, { store })
  await vi.waitFor(() => expect((settings.vm.$.exposed as ProfileTab).isReady).toHaveProperty('value', true))
  store.state.profile.settingsTabData.price = 100
  settings.unmount()
  tab.getComponent(TypeaheadSelect).vm.$emit('update:modelValue', 'FR')
  await save()
  // `splice(0)` also empties the list, so the next check sees only newer events.
  expect(answers.splice(0)).toEqual(['ValidationError'])

  await tab.get('[aria-label="Delete EUR"]').trigger('click')
  // The user first declines, which leaves the currency at RON. Then the user agrees, which changes
  // it to EUR and the VAT rate to 20.
  vi.mocked(askConfirmation).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await save()
  expect([answers.splice(0), practice.currency]).toEqual([['SaveError', 'SaveCanceled'], 'RON'])
  await save()
  expect([answers, practice.currency, practice.billing?.vat]).toEqual([['SaveError', 'Saved'], 'EUR', '20'])
  // Otherwise the settings tab would still show, and save, the unsaved price in the old currency.
  expect(store.state.profile.settingsTabData).toEqual({})
})
