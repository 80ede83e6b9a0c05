/*
 * Checks the return URL in a table of cases, then drives the authorisation dialog against a local
 * backend that holds the real status. The dialog tests read the whole document body rather than
 * the mounted component. They wait for text to appear, because each step depends on a reply.
 */
import { DOMWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { authorise } from '../../../../backend/eInvoicing/records'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { createStore } from '@/store'
import ModalEinvoiceAuth from './ModalEinvoiceAuth.vue'
import { referralOf } from './useTaxAuthorityPage'

const backend = useLocalBackend()
const page = new DOMWrapper(document.body)
const shows = (text: string) => vi.waitFor(() => expect(page.text()).toContain(text))
/**
 * Takes the last button whose trimmed text equals the label exactly. The result is undefined if
 * there is none, so using it throws.
 */
const button = (label: string) => page.findAll('button').findLast((one) => one.text() === label)!

it.each([
  ['https://app.example/provider/profile-settings', 'https://app.example/provider/profile-settings'],
  ['https://app.example/p?eFactura=access_denied', 'https://app.example/p'],
  ['https://app.example/p?a=1&eFactura=x&b=c:d#top', 'https://app.example/p?a=1%26b=c:d%23top'],
])('when the user starts the authorization on the page %s, the return URL is %s', (address, referral) =>
  expect(referralOf(address)).toBe(referral),
)

it('loads the status again if the stored one is "NOT_AUTHORIZED", and updates it after a revocation', async () => {
  authorise(backend, (await backend.signIn('specialist')).id)
  const store = createStore()
  // The backend already holds an authorisation, but the store says otherwise. The expiry date can
  // therefore only come from a new load.
  store.commit('admin/updateEinvoiceAuthStatus', { status: 'NOT_AUTHORIZED' })
  await mountApp(ModalEinvoiceAuth, { store })
  await vi.waitFor(() => expect(page.text()).toMatch(/Valid through \d\d-\d\d-\d{4}/))

  await button('Revoke authorization').trigger('click')
  await shows('Needs to be authorized')
  expect(button('Authorize').exists()).toBe(true)
})

it('offers "Retry" if the link for the accountant fails to load, and copies the link', async () => {
  await backend.signIn('specialist')
  // Only the first call returns the error, and later calls return undefined. The 36-character id
  // expected at the end thus doesn't come from this mock.
  const link = vi.fn().mockReturnValueOnce(new TypeError('offline'))
  answerRequests({ 'GET /api/e-factura/v1/accountant/get-link': link }, backend.answer)
  const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await mountApp(ModalEinvoiceAuth)

  await button('Authorize').trigger('click')
  for (const question of ['Choose the option below', 'you have two options']) {
    await shows(question)
    // Both questions keep "Continue" disabled until an option is picked. The last option of each
    // leads to the accountant's link.
    expect(button('Continue').element.disabled).toBe(true)
    await page.findAll('[role=radio]').at(-1)!.trigger('click')
    await button('Continue').trigger('click')
  }
  await button('Retry').trigger('click')
  await shows('/en/einvoice-authorization/')
  await page.get('.accountant-link').trigger('click')
  expect(writeText).toHaveBeenCalledWith(
    expect.stringMatching(/^http.+\/en\/einvoice-authorization\/[\w-]{36}$/),
  )
})
