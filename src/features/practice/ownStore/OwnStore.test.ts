/*
 * Mounts the store tab with fixed replies and checks both what it emits and what it sends. `open`
 * prepares the tab and returns a `save` that triggers the tab's own save and hands back the body
 * that was posted. Messages limits, prices, currencies and category names are edited through the
 * page, as a user would do it.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { hint } from '@/core/notices/hint'
import QPemixSelect from '@/design-system/controls/QPemixSelect.vue'
import type { ProfileTab } from '@/features/profileTabs'
import OwnStore from './OwnStore.vue'

const path = '/rest/v2/specWizard/store'
/**
 * The minimum of 50 RON and the 10 EUR below set the limits for the price tests.
 */
const ron = { code: 'RON', name: 'RON', minValue: 50 }
const stored = {
  messageLimit: 10,
  newClientMessageLimit: 5,
  products: [
    { product: 'week', translation: 'A week', price: 80, currency: ron, currencyCode: 'RON', status: true },
  ],
  typeTranslations: [{ id: 4, translations: [{ language: 'EN', translation: 'Chat' }] }],
  currencies: [ron, { code: 'EUR', name: 'EUR', minValue: 10 }],
}

const page = new DOMWrapper(document.body)
/**
 * Matches the start of the label, so text that follows it doesn't matter.
 */
const field = (label: string) => page.get(`input[aria-label^="${label}"]`)
async function tap(selector: string) {
  await page.get(selector).trigger('click')
  await flushPromises()
}
/**
 * Opens the menu of the row whose button label ends with `row`, then taps the first item in it.
 */
async function edit(row: string) {
  await tap(`button[aria-label$="${row}"]`)
  await tap('[role=menuitem]')
}

async function open(saveReply: unknown = true) {
  const asked = answerRequests({
    [`GET ${path}`]: stored,
    [`POST ${path}`]: saveReply,
    '*': { currency: [{ code: 'EUR', name: 'Euro' }] },
  })
  const tab = await mountApp(OwnStore)
  // Returns undefined if nothing was posted, for example after a validation error. `find` takes
  // the first post, so a second save in the same test would still return the first body.
  async function save() {
    await (tab.vm as unknown as ProfileTab).save()
    return asked.find(({ request }) => request === `POST ${path}`)?.body
  }
  return { tab, save }
}

// Zero is a valid limit, while an empty field and a negative number are refused.
it.each([
  ['', 'validationError'],
  ['-1', 'validationError'],
  ['0', 'saved'],
])('when the user saves the message limit "%s", emits "%s"', async (limit, answer) => {
  const { tab, save } = await open()
  await field('General Message limit').setValue(limit)
  await save()
  expect(tab.emitted()).toHaveProperty(answer)
})

// A dot typed between digits doesn't make a decimal number here, and the fifth digit is dropped.
it.each([
  ['1.000', 1000],
  ['12345', 1234],
])('saves the message limit "%s" as %i', async (typed, messageLimit) => {
  const { save } = await open()
  await field('General Message limit').setValue(typed)
  expect(await save()).toMatchObject({ messageLimit })
})

it('emits only "saveError" when a save fails', async () => {
  const { tab, save } = await open(new Error())
  await save()
  // `[[]]` stands for one event without arguments, and undefined means that "saved" was never
  // emitted.
  expect([tab.emitted('saveError'), tab.emitted('saved')]).toEqual([[[]], undefined])
})

// "Close" keeps a valid change but restores the old product otherwise. 40 RON is below 50 and 9
// EUR is below 10, so both return to 80 RON. 10 EUR equals the minimum and is kept.
it.each([
  [40, 'RON', { price: 80, currency: 'RON' }],
  [9, 'EUR', { price: 80, currency: 'RON' }],
  [10, 'EUR', { price: 10, currency: 'EUR' }],
])('after the price %i %s and a click on "Close", shows and saves %o', async (price, currency, kept) => {
  const { tab, save } = await open()
  await edit('A week')
  await tab.getComponent(QPemixSelect).setValue(currency)
  await field('Price').setValue(price)
  await tap('button[aria-label=Close]')
  expect(tab.get('.record-list').text()).toMatch(new RegExp(`${kept.price}.*${kept.currency}`))
  expect(await save()).toMatchObject({ products: [{ product: 'week', status: true, ...kept }] })
})

it('tells the minimum price in the chosen currency', async () => {
  const told = vi.spyOn(hint, 'error')
  const { tab } = await open()
  await edit('A week')
  await tab.getComponent(QPemixSelect).setValue('EUR')
  await field('Price').setValue(9)
  await tap('[data-tst-field=OK]')
  // "Euro" comes from the catch-all reply with the currency names. In `stored` the same currency
  // is named "EUR".
  expect(told).toHaveBeenCalledWith({ title: 'Info', text: 'Minimum price is 10 Euro' })
})

// Unlike a valid price, a new name is discarded by "Close" and needs "OK".
it.each([
  ['[data-tst-field=OK]', 'Letters'],
  ['button[aria-label=Close]', 'Chat'],
])(
  'after the user renames the product type "Chat" to "Letters" and clicks %s, its name is "%s"',
  async (button, translation) => {
    const { save } = await open()
    await edit('EN')
    await field('Category Name').setValue('Letters')
    await tap(button)
    expect(await save()).toMatchObject({
      typeTranslations: [{ id: 4, translations: [{ language: 'EN', translation }] }],
    })
  },
)
