/*
 * Runs the whole wizard in a mounted app against a local back end, in which single replies can be
 * replaced by failures or fixed values. The tests cover where the wizard resumes, how it moves
 * between steps, when it counts changes as unsaved and when it ends. With no replaced replies, the
 * account used here resumes at "Education", and several tests rely on that starting point.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { hasUnsavedChanges } from '@/core/navigation/leaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { getSessionStorage } from '@/core/storage'
import { logOut } from '@/features/accounts'
import { usualBilling } from '../../../../backend/people/seed/practiceSettings'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import SpecialistWizard from './SpecialistWizard.vue'

vi.mock('@/core/notices/confirmation')
// Only `logOut` is replaced. The rest of the module has to stay real, because `steps` takes the
// screen for the terms from it.
vi.mock('@/features/accounts', async (original) => ({ ...(await original<object>()), logOut: vi.fn() }))
const { answer, signIn } = useLocalBackend()

const resuming = 'GET /rest/v2/specWizard/lastSavedTab'
/**
 * Searches the whole body rather than the mounted wrapper, since the dialogs are looked up at
 * document level.
 */
const page = () => new DOMWrapper(document.body)
const title = () => page().get('.pemix-modal__title').text()

/** Waits for the "Next" button. This can take long, because a step's component is compiled when it first shows. */
const next = () => vi.waitFor(() => page().get('[data-tst-field="NEXT"]:not([disabled])'), 20_000)
// Has to exceed the 20 seconds that `next` may wait. Otherwise the test would time out before
// `next` could report what is missing.
vi.setConfig({ testTimeout: 30_000 })

async function open(replies: Record<string, unknown>) {
  const account = await signIn('wizard-started')
  answerRequests(replies, answer)
  await mountApp(SpecialistWizard)
  return account
}

it('offers to retry if the last saved step can’t be loaded, and starts with the first step if it is unknown', async () => {
  // The first request fails and the retry returns a key that no step has, which leads to index 0,
  // "Legal Agreements".
  await open({ [resuming]: vi.fn().mockReturnValueOnce(new TypeError('offline')).mockReturnValue('other') })
  // `actions` is empty until the resumption has loaded, so no button of a step may show yet.
  expect(page().find('[data-tst-field]').exists()).toBe(false)
  await page().get('.pemix-modal [role="alert"] button').trigger('click')
  await next()
  expect(title()).toBe('Legal Agreements')
})

it('a double tap on "Next" doesn’t skip a step of the wizard, even if the next step has already loaded', async () => {
  await open({})
  await (await next()).trigger('click')
  await flushPromises()
  await next()
  // Goes back from "Licenses" to "Education". "Licenses" stays mounted as a visited step, so it is
  // ready at once when it shows again, and only the pause after a move can stop the second tap.
  await page().get('.pemix-modal__header button').trigger('click')
  expect(title()).toBe('Education')

  // The same button is used for both taps. Looking it up again with `next` would wait until it is
  // enabled, and the second tap would no longer come too early.
  const button = await next()
  for (let tap = 0; tap < 2; tap++) {
    await button.trigger('click')
    await flushPromises()
  }
  expect(title()).toBe('Licenses')
})

it('lets the user go on if a list fails to load', async () => {
  // "Next" depends on `isWaiting` alone in steps with an "Add" button, so a list that failed to
  // load doesn't block it.
  await open({ 'GET /rest/v2/specWizard/education': new TypeError('offline') })
  await (await next()).trigger('click')
  expect(title()).toBe('Licenses')
})

it('goes one step back with the phone’s "Back" button, but not while an entry’s dialog is open', async () => {
  const back = () => document.dispatchEvent(new Event('backbutton'))
  await open({})
  const add = await vi.waitFor(() => page().get('[data-tst-field="ADD_EDUCATION"]:not([disabled])'), 20_000)
  await add.trigger('click')
  await vi.waitFor(() => page().get('[data-tst-field="SAVE"]'))
  back()
  await flushPromises()
  expect(title()).toBe('Education')

  // The entry's dialog is the last one in the body, so the last header button belongs to it and
  // not to the wizard.
  await page().findAll('.pemix-modal__header button').at(-1)!.trigger('click')
  // Waits until only the wizard's own dialog is left. Before that, the "Back" event could still
  // concern the entry's dialog.
  await vi.waitFor(() => expect(page().findAll('.q-dialog')).toHaveLength(1))
  back()
  await flushPromises()
  expect(title()).toBe('Professional')
})

it('counts a choice as unsaved, but not an untouched step', async () => {
  await open({ [resuming]: 'settings8' })
  await next()
  expect(hasUnsavedChanges()).toBe(false)
  await page().get('.q-checkbox:not(.disabled)').trigger('click')
  expect(hasUnsavedChanges()).toBe(true)
})

it('ends only when the billing details are saved', async () => {
  // A function, so that each save gets a new `Response`, whose body can be read only once. The
  // error code is the one that makes `save` ask for confirmation instead of reporting a failure.
  const refusal = () => Response.json({ errorCode: -2434 }, { status: 400 })
  const account = await open({
    [resuming]: 'billingInfo9',
    'GET /rest/v2/specWizard/billingInfo': usualBilling({ id: 1, name: 'Irina', place: 'Online' }),
    'POST /rest/v2/specWizard/checkProductsForOtherCurrencies': refusal,
    'POST /rest/v2/specWizard/billingInfo': vi.fn().mockReturnValueOnce(new TypeError('offline')),
  })

  // The user first declines the question. Then the user agrees, but the save fails.
  for (const agrees of [false, true]) {
    // Clears the calls of the previous round. Otherwise the `waitFor` below would succeed before
    // the question is asked again.
    vi.mocked(askConfirmation).mockClear().mockResolvedValue(agrees)
    await (await next()).trigger('click')
    await vi.waitFor(() => expect(askConfirmation).toHaveBeenCalled())
    await flushPromises()
    expect(logOut).not.toHaveBeenCalled()
  }

  // The third save is confirmed too, as the mock still resolves to true, and the single simulated
  // failure is already used up.
  await (await next()).trigger('click')
  await vi.waitFor(() => expect(logOut).toHaveBeenCalledExactlyOnceWith('/login'))
  expect([getSessionStorage().getItem('wizardOk'), account.roles.isProvider]).toEqual(['true', true])
})
