/*
 * Checks one rule for four profile tabs: a visit loads the record again, but unsaved changes
 * survive leaving the tab. The visits share one store, because the record lives there and outlasts
 * each mounted tab. The order of the visits matters, as each one builds on what the previous one
 * left in the store.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { profileTabScreens, type ProfileTab } from '@/features/profileTabs'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { practiceScreens } from '../lazy'

const { answer, signIn } = useLocalBackend()
// The text editor calls this function, which only browsers have.
document.execCommand = () => true

it.each([
  ['personalTabData', profileTabScreens.PersonalTab, '/client/personalInfo'],
  ['aboutTabData', practiceScreens.AboutMe, '/specWizard/personal'],
  ['billingTabData', practiceScreens.BillingEntity, '/specWizard/billingInfo'],
  ['settingsTabData', practiceScreens.SpecialistSettings, '/specWizard/settings'],
] as const)('loads %s again at each visit, unless it has unsaved changes', async (field, screen, path) => {
  await signIn('specialist')
  let stored = 'first'
  const late = laterReply()
  // Only the first matching GET is held back. Later calls of `shift` return undefined, so those
  // replies arrive without delay.
  const delays = [late.reply()]
  answerRequests({}, async (request) => {
    const reply = await answer(request)
    if (request.method !== 'GET' || !request.url.endsWith(path)) return reply
    await delays.shift()
    // `stored` is read after the delay, so a late reply carries the value that is current when it
    // arrives.
    return Response.json({ ...(await reply.json()), words: stored })
  })
  const { default: Tab } = await screen()
  const store = createStore()
  const record = () => store.state.profile[field] as { words?: string }

  async function visit(change?: (tab: ProfileTab) => unknown) {
    const page = await mountApp(Tab, { store })
    const tab = page.vm.$.exposed as ProfileTab
    // `exposed` holds the raw refs, so the flag has to be read through `value`.
    await vi.waitFor(() => expect(tab.isReady).toHaveProperty('value', true))
    // Read before `change` runs, so `visit` returns what the tab showed at first and not the edit.
    const { words } = record()
    await change?.(tab)
    page.unmount()
    return words
  }

  const onFile = () => {
    const { personalOnFile, invoiceNrOnFile } = store.state.profile
    return JSON.stringify([personalOnFile, invoiceNrOnFile])
  }
  async function edit() {
    const before = onFile()
    Object.assign(record(), { words: 'edited', invoiceNr: '77' })
    late.arrive(undefined)
    await flushPromises()
    // The late reply belongs to a tab that is gone. If it replaced the values on file, a later
    // comparison with the form would be wrong.
    expect(onFile()).toBe(before)
  }

  // The reply to this short visit arrives while the form is edited at a later one.
  const shortVisit = await mountApp(Tab, { store })
  shortVisit.unmount()
  expect(await visit()).toBe('first')
  // From here the traced values are "from the computer" on loading, "edited" on returning with
  // unsaved changes, and "from the computer" again once these are saved.
  stored = 'from the computer'
  expect(await visit(edit)).toBe(stored)
  expect(await visit((tab) => tab.save())).toBe('edited')
  expect(await visit()).toBe(stored)
})
