/*
 * Checks the page around the profile tabs: its buttons, the overlay during a save, and the
 * question before changes are lost. `open` mounts the page in a router of its own, whose routes
 * tell in `meta` which button a tab has and whether its changes are kept. A test then acts as the
 * user with `write`, `save` and `go`, and as the tab with `answer`. The variables `isEdited`,
 * `endSave` and `licences` belong to the whole file, so what one test leaves there reaches the
 * next.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, h, shallowReactive } from 'vue'
import { createMemoryHistory, createRouter, RouterView } from 'vue-router'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { replacePage } from '@/core/navigation/navigation'
import { askConfirmation } from '@/core/notices/confirmation'
import { mountApp } from '../../../../tests/support/mountApp'
import EntryList from '../entries/EntryList.vue'
import ProfilePage from './ProfilePage.vue'

vi.mock('@/core/navigation/navigation')
vi.mock('@/core/notices/confirmation')

/**
 * What the test tab reports as its state. Typing into its input doesn't change this, so the page
 * has to notice typed text by itself.
 */
let isEdited = false
let endSave = () => {}

/** A tab whose save only ends when the test says so. */
const Tab = defineComponent({
  setup(_, { expose }) {
    expose({ save: () => new Promise<void>((end) => (endSave = end)), isEdited: () => isEdited })
    return () => h('input')
  },
})

/**
 * Reactive, so that a `push` in a test renders the list again.
 */
const licences = shallowReactive<object[]>([])
const ListTab = defineComponent(() => () => {
  const viewOf = () => ({ title: 'A licence', lines: [] })
  const load = { status: 'loaded' as const, retry: async () => {} }
  return h(EntryList, { load, entries: licences, viewOf, texts: 'customer.specialistWizard.licences' })
})

const isCovered = () => !!document.querySelector('.q-loading')
// A test may end while the overlay is still visible, which would mislead the next one.
beforeEach(loadingOverlay.hide)

async function open(address: string) {
  const meta = { title: 'A tab', infoText: '', icon: { name: '', color: '' } }
  const tabs = [
    ['personalTab', 'save', true],
    ['professionalTab', 'save', false],
    ['educationTab', 'add', false],
    ['tabPremiumAccount', null, false],
    ['termsTab', 'save', false],
    ['licensesTab', 'add', false, ListTab],
  ] as const
  // A tab without a component of its own gets the test tab.
  const children = tabs.map(([path, button, keepsChanges, component = Tab]) => ({
    path,
    meta: { ...meta, button, keepsChanges },
    name: `prov-${path}`,
    component,
  }))
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      {
        path: '/',
        name: 'prov-profile-settings',
        component: ProfilePage,
        props: { userRole: 'prov' },
        children,
      },
    ],
  })
  await router.push(address)
  const page = await mountApp(RouterView, { router })
  return {
    page,
    buttons: () => page.findAll('.q-btn').map((button) => button.attributes('data-tst')),
    save: () => page.get('[data-tst="SAVE_PAGE"]').trigger('click'),
    write: () => page.get('input').setValue('My words'),
    go: (to: string) => router.push(to).then(flushPromises),
    // Plays the outcome of a save. The event comes before the end of the promise, so the page
    // knows the outcome when the save ends.
    async answer(event: string, value?: unknown) {
      page.getComponent(Tab).vm.$emit(event, value)
      endSave()
      await flushPromises()
    },
  }
}

// The terms have a "Save" button in their `meta`, but none appears here even after the event,
// because the address lacks `newTerms`.
it.each([
  ['/personalTab', ['SAVE_PAGE']],
  ['/educationTab', ['ADD_NEW']],
  ['/tabPremiumAccount', []],
  ['/termsTab', []],
])('the page %s has the buttons %j', async (address, buttons) => {
  const page = await open(address)
  await page.answer('termsNavigation', true)
  expect(page.buttons()).toEqual(buttons)
})

it('shows a less prominent "Add" button above an empty list, which has its own', async () => {
  const { page } = await open('/licensesTab')
  const isOutlined = () => page.get('[data-tst="ADD_NEW"]').classes('q-btn--outline')
  expect(isOutlined()).toBe(true)
  licences.push({ id: 1 })
  await flushPromises()
  expect(isOutlined()).toBe(false)
})

// The introduction is finished on the first visit, and the page is then left and opened again. The
// button must be gone by then, so the page may not remember the event from one visit to the next.
// The address after saving has no `newTerms` any more.
it('on each visit, shows the "Save" button for new terms only after their introduction, and reloads the page after saving', async () => {
  const page = await open('/termsTab?newTerms=true')
  await page.answer('termsNavigation', true)
  await page.go('/')
  await page.go('/termsTab?newTerms=true')
  expect(page.buttons()).toEqual([])

  await page.answer('termsNavigation', true)
  await page.save()
  await page.answer('saved')
  expect(replacePage).toHaveBeenCalledExactlyOnceWith('/termsTab')
})

it.each(['saved', 'validationError', 'saveError', 'saveCanceled', 'the user leaves'])(
  'shows the loading overlay from the click on "Save" until this happens: %s',
  async (end) => {
    const page = await open('/personalTab')
    await page.save()
    expect(isCovered()).toBe(true)
    // The overlay has to vanish in the last case too, although the tab never reports an outcome
    // there.
    await (end === 'the user leaves' ? page.go('/') : page.answer(end))
    await vi.waitUntil(() => !isCovered())
  },
)

/**
 * Sends the event with which a browser announces a reload. A page that wants the browser to ask
 * cancels it.
 */
function isReloadHeld() {
  const event = new Event('beforeunload', { cancelable: true })
  window.dispatchEvent(event)
  return event.defaultPrevented
}

it.each([
  ['the store keeps the text', 'personalTab', true],
  ['the store doesn’t keep the text', 'educationTab', false],
])(
  'the browser asks before a reload only while a tab with unsaved changes is open (%s)',
  async (_, tab, isKept) => {
    const page = await open(`/${tab}`)
    expect(isReloadHeld()).toBe(false)
    isEdited = true
    expect(isReloadHeld()).toBe(true)
    isEdited = false
    // `isEdited` is false again at this point, so only the typed text can hold the reload.
    await page.write()
    expect(isReloadHeld()).toBe(true)

    vi.mocked(askConfirmation).mockResolvedValue(true)
    await page.go('/')
    // No tab is open at this address, so nothing holds the reload, even if the store keeps the
    // text.
    expect(isReloadHeld()).toBe(false)
    await page.go(`/${tab}`)
    // Back on the tab, the text is still unsaved if the store kept it. Otherwise it was given up
    // on leaving.
    expect(isReloadHeld()).toBe(isKept)
    await page.answer('saved')
    expect(isReloadHeld()).toBe(false)
  },
)

// The steps are played in order, and then the user leaves. "change" sets what the tab reports and
// "type" writes into its input, while other words than "save" are sent as events of the tab.
it.each([
  ['asks before a changed record is lost', 'professionalTab', ['change'], 1],
  ['asks before typed text is lost', 'professionalTab', ['type'], 1],
  ['asks after a failed save', 'professionalTab', ['type', 'save', 'saveError'], 1],
  ['doesn’t ask after a save', 'professionalTab', ['type', 'save', 'saved'], 0],
  ['doesn’t ask if the store keeps the changes', 'personalTab', ['change', 'type'], 0],
  ['doesn’t ask without a change', 'professionalTab', [], 0],
])('%s', async (_, tab, steps, questions) => {
  vi.mocked(askConfirmation).mockClear()
  const page = await open(`/${tab}`)
  for (const step of steps) {
    if (step === 'change') isEdited = true
    else if (step === 'type') await page.write()
    else if (step === 'save') await page.save()
    else await page.answer(step)
  }
  await page.go('/')
  // Reset before the check, so that a failure here doesn't carry over to later tests.
  isEdited = false
  expect(askConfirmation).toHaveBeenCalledTimes(questions)
})

it.each([
  ['saved', 0],
  ['saveError', 1],
])(
  'leaves only after a running save, and after the outcome "%s" asks %i times',
  async (outcome, questions) => {
    vi.mocked(askConfirmation).mockClear()
    const page = await open('/professionalTab')
    await page.write()
    await page.save()
    // Not awaited yet, because the page waits for the save, which ends only with the answer below.
    const leaving = page.go('/')
    await flushPromises()
    await page.answer(outcome)
    await leaving
    // After "saved" nothing is left to lose. After "saveError" the typed text is still unsaved, so
    // the page asks once.
    expect(askConfirmation).toHaveBeenCalledTimes(questions)
  },
)

// After 11 seconds the page no longer waits for the save and lets the navigation end, here with
// the user's refusal. The save still runs, so the overlay must stay until its outcome is known.
it('stays covered while a long save still runs, if the user chooses not to leave', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  vi.mocked(askConfirmation).mockResolvedValue(false)
  const page = await open('/professionalTab')
  await page.write()
  await page.save()
  const leaving = page.go('/')
  await vi.advanceTimersByTimeAsync(11_000)
  await leaving
  // One more second gives the overlay time to vanish, in case leaving had ended it.
  await vi.advanceTimersByTimeAsync(1000)
  expect(isCovered()).toBe(true)
  await page.answer('saved')
  await vi.waitUntil(() => !isCovered())
})
