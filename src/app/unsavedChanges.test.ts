/*
 * Checks that leaving a page with unsaved text asks the user first. The tests mount real screens
 * against a local back end, type into a field and then trigger a way of leaving. Two signs tell
 * the outcome: `hasLeft` combines the recorded page loads with the router's path, and
 * `isReloadHeld` tries a "beforeunload" event. The question itself is mocked, so a test that needs
 * an answer queues it before it triggers the departure.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineAsyncComponent, h, type Component } from 'vue'
import { useRoute, type Router } from 'vue-router'
import { joinAppointment } from '@/core/navigation/appointmentPages'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify } from '@/core/notices/notify'
import { sendApiRequest } from '@/core/requests/request'
import { clientProfileScreens } from '@/features/clientProfile'
import { MedicalInfo } from '@/features/consultation'
import { journalScreens } from '@/features/journal'
import { useLocalBackend } from '../../tests/support/backend'
import { watchPageLoads } from '../../tests/support/core'
import { mountApp } from '../../tests/support/mountApp'
import { answerRequests } from '../../tests/support/replies'

vi.mock('@/core/notices/confirmation')

const backend = useLocalBackend()
const page = new DOMWrapper(document.body)
let pageLoads: string[]

// Quasar's editor calls `execCommand`, which the tests' DOM doesn't have.
document.execCommand = () => true

/**
 * `get` throws while the element is missing, and `waitFor` tries again until it doesn't. This
 * gives screens that load asynchronously the time to appear.
 */
const find = (selector: string) => vi.waitFor(() => page.get(selector))
const press = async (selector: string) => (await find(selector)).trigger('click')

/**
 * Waits only until there is some tab, then takes the one whose text equals the label exactly. A
 * label that no tab has makes the test fail with a TypeError.
 */
async function pressTab(label: string) {
  await find('[role=tab]')
  await page
    .findAll('[role=tab]')
    .find((tab) => tab.text() === label)!
    .trigger('click')
}

/** Types into a rich-text editor or a form field. */
async function write(selector: string) {
  const field = await find(selector)
  // Inputs and textareas have a `value`, a contenteditable element has none. There the text is set
  // directly, and the event tells the editor about it.
  if ('value' in field.element) return field.setValue('My words')
  field.element.textContent = 'My words'
  await field.trigger('input')
}

/**
 * A screen on which text can stay unsaved. `open` brings up its editor after mounting, and `field`
 * is the selector that `write` fills.
 */
interface Editor {
  account: string
  screen: Component
  props?: Record<string, unknown>
  open: () => Promise<unknown>
  field: string
}

const consultation = {
  account: 'specialist',
  screen: MedicalInfo,
  props: { appUUID: 'sleep-review', userRole: 'prov', modelValue: true },
}

const editors: Record<string, Editor> = {
  'a journal note': {
    account: 'client',
    screen: defineAsyncComponent(journalScreens.CustomerJournalPage),
    // The selector leaves out a disabled button, so the press waits until the button is enabled.
    open: () => press('.page-head .q-btn:not([disabled])'),
    field: '.note-editor [contenteditable]',
  },
  'a health entry': {
    account: 'client',
    screen: defineAsyncComponent(clientProfileScreens.HealthDetails),
    open: async () => {
      await find('.entry-card')
      await press('[aria-label=Menu], .entry-card button')
      await press('.q-menu .q-item')
    },
    field: 'input[data-tst=USER_MEDICAL_DIAGNOSTIC]',
  },
  'consultation notes': {
    ...consultation,
    open: () => find('.report-sections'),
    field: '.report-sections [contenteditable]',
  },
  'a prescription': {
    ...consultation,
    open: async () => {
      await pressTab('Prescription')
      await press('.treatment-card')
    },
    field: 'textarea',
  },
}

/**
 * Answers each request from now on with a 403, as for an expired login. The rejection is
 * swallowed, because the tests look at how the app reacts, not at the caller.
 */
function askWithoutSession(inBackground = false) {
  answerRequests({ '*': () => new Response('Please relog !', { status: 403 }) })
  return sendApiRequest({ path: '/any', inBackground }).catch(() => {})
}

const moments: Record<string, (router: Router) => unknown> = {
  // `void` drops the router's promise, so awaiting this moment doesn't wait for the navigation.
  // The tests flush or poll afterwards.
  Back: (router) => void router.push('/elsewhere'),
  '"Join"': () => joinAppointment('x'),
  'the end of the session': () => askWithoutSession(),
}

async function openEditor(name: string) {
  const { account, screen, props, open } = editors[name]!
  await backend.signIn(account)
  const setup = () => {
    const route = useRoute()
    // The screen is rendered only at "/", so a navigation that succeeds also removes the editor.
    return () => route.path === '/' && h(screen, props)
  }
  const { $router: router } = (await mountApp({ setup })).vm
  await open()
  const hasLeft = () => pageLoads.length > 0 || router.currentRoute.value.path !== '/'
  return { router, hasLeft }
}

/** Whether the browser would ask before a reload. */
function isReloadHeld() {
  // `preventDefault` has no effect on an event that isn't cancelable. Without this option the
  // result would be false even for a protected page.
  const event = new Event('beforeunload', { cancelable: true })
  window.dispatchEvent(event)
  return event.defaultPrevented
}

beforeEach(() => {
  pageLoads = watchPageLoads()
  // Also removes queued answers that an earlier test didn't use, and resets the count of calls.
  vi.mocked(askConfirmation).mockReset()
})

/**
 * Pairs each editor with each moment: 4 editors and 3 moments give 12 cases.
 */
const cases = Object.keys(editors).flatMap((editor) =>
  Object.keys(moments).map((moment) => [editor, moment] as const),
)

it.each(cases)(
  'with unsaved text in %s, %s leaves the page only when the user agrees',
  async (editor, moment) => {
    const { router, hasLeft } = await openEditor(editor)
    await write(editors[editor]!.field)
    expect(isReloadHeld()).toBe(true)

    // The user first refuses, then agrees. So the first attempt must leave both the page and its
    // protection in place, and the second must end both.
    vi.mocked(askConfirmation).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
    await moments[moment]!(router)
    await flushPromises()
    expect([hasLeft(), isReloadHeld()]).toEqual([false, true])

    await moments[moment]!(router)
    await vi.waitFor(() => expect([hasLeft(), isReloadHeld()]).toEqual([true, false]))
    expect(askConfirmation).toHaveBeenCalledTimes(2)
  },
)

it.each(cases)('without unsaved text in %s, %s leaves the page at once', async (editor, moment) => {
  const { router, hasLeft } = await openEditor(editor)
  expect(isReloadHeld()).toBe(false)
  await moments[moment]!(router)
  await flushPromises()
  expect(hasLeft()).toBe(true)
  expect(askConfirmation).not.toHaveBeenCalled()
})

it('still protects unsaved text when the next screen fails to load', async () => {
  const { router, hasLeft } = await openEditor('a journal note')
  // The user agrees to leave, but this route's component can't be loaded. The page stays, and so
  // must its protection.
  router.addRoute({ path: '/far', component: () => Promise.reject(new Error('No network')) })
  await write(editors['a journal note']!.field)
  vi.mocked(askConfirmation).mockResolvedValueOnce(true)
  await router.push('/far').catch(() => {})
  expect([hasLeft(), isReloadHeld()]).toEqual([false, true])
})

it('protects unsaved text again when Back returns to the page', async () => {
  const { hasLeft } = await openEditor('a journal note')
  await write(editors['a journal note']!.field)
  vi.mocked(askConfirmation).mockResolvedValueOnce(true)
  joinAppointment('x')
  await vi.waitFor(() => expect([hasLeft(), isReloadHeld()]).toEqual([true, false]))
  // Nothing is really unloaded here, so the event plays the departure. The user's consent had
  // lifted the protection, and it must be back when the page is left, in case the browser returns
  // to it.
  window.dispatchEvent(new Event('pagehide'))
  expect(isReloadHeld()).toBe(true)
})

it('asks only once about an unsaved note when the login has expired, and leaves when the note is closed', async () => {
  const { hasLeft } = await openEditor('a journal note')
  await write(editors['a journal note']!.field)
  vi.mocked(askConfirmation).mockResolvedValueOnce(false)
  await askWithoutSession()
  // The user has already refused, so a request in the background must not bring up the question
  // again.
  await askWithoutSession(true)
  expect(askConfirmation).toHaveBeenCalledTimes(1)
  expect(hasLeft()).toBe(false)

  // Once the note is closed there is nothing left to lose. The next refused request then leaves
  // without a question, so the count stays at 1.
  await press('.pemix-modal__header button')
  await askWithoutSession(true)
  expect(hasLeft()).toBe(true)
  expect(askConfirmation).toHaveBeenCalledTimes(1)
})

it('asks about an unsaved note instead of showing an error when the login has expired', async () => {
  await openEditor('a journal note')
  await write(editors['a journal note']!.field)
  const dismiss = vi.fn()
  // `notice` gives back a function that closes the notice. The mock shows that it was called, so
  // the error doesn't stay beside the question.
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  await askWithoutSession()
  expect(askConfirmation).toHaveBeenCalledOnce()
  expect(dismiss).toHaveBeenCalledOnce()
})
