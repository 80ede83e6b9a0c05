/*
 * Runs the survey from the check for a pending one to the dialog on the page, with only the back
 * end's replies replaced. Each test gets a new store, a new record of requests and a queue of
 * questions, from which every question request takes the next entry. The tests then click through
 * the real dialog in the document, or read `store.state.nps` to see whether the survey was put off
 * until later.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { Dialog, Quasar, Screen } from 'quasar'
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, type Asked } from '../../../tests/support/replies'
import { setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '@/store'
import { checkNps, createNps, tryStartNps, usePausedSurveys } from '.'
// The app loads this script with the first survey. Importing it here keeps the tests from waiting for it.
import './showSurvey'

const score = { questionCode: 'SCORE', questionTypeCode: 'SCORE', maxValue: 10, label: 'How likely?' }
const why = { questionCode: 'LESS_SATISFIED', questionTypeCode: 'TEXTAREA', label: 'What went wrong?' }
/**
 * The flag `finished` ends the survey, not the code, which is the same as in the question before.
 */
const end = { ...why, finished: true }

let store: AppStore
let asked: Asked[]
let questions: unknown[]

beforeEach(() => {
  store = createStore()
  setStore(store)
  questions = [score, why, end]
  asked = answerRequests({
    'GET /api/nps/v1/nps-check': { uuid: 'n1' },
    'GET /api/nps/v1/get-question/n1': () => questions.shift(),
    '*': true,
  })
  const texts = {
    nps: { thankYouForFeedback: 'Thank you' },
    generic: { send: 'Send', close: 'Close' },
  }
  // `Dialog.create` works outside any component, so an empty app is mounted just to install
  // Quasar, its Dialog plugin and the texts.
  mount({ render: () => null }, { global: { plugins: [[Quasar, { plugins: { Dialog } }], useTexts(texts)] } })
})
// Dialogs are attached to the body, so a card left there would be found by the next test.
afterEach(() => document.body.replaceChildren())

const card = () => document.querySelector('.nps-card')
const requests = () => asked.map(({ request }) => request.replace('/api/nps/v1', ''))

/** The current step's button with this text or label. */
const button = (name: string) =>
  [...document.querySelectorAll('button')]
    .filter((one) => [one.textContent?.trim(), one.getAttribute('aria-label')].includes(name))
    .at(-1)

async function click(name: string) {
  button(name)?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await flushPromises()
}

async function open({ isWide = true } = {}) {
  // The width is set before the survey opens, because the first score is chosen from it when the
  // dialog is set up.
  Screen.gt.md = isWide
  await checkNps()
  await flushPromises()
}

it('asks one question after another, and thanks the user', async () => {
  await open()
  expect(button('Send')?.disabled).toBe(true)
  await click('3')
  await click('Send')
  // Saving is the last request but one, since `send` asks for the next question right after it.
  expect(asked.at(-2)?.body).toEqual({ uuid: 'n1', questionCode: 'SCORE', answer: 3 })
  expect(document.activeElement?.textContent?.trim()).toBe('What went wrong?')

  const field = document.querySelector('textarea')!
  field.value = 'It was late'
  field.dispatchEvent(new Event('input'))
  await flushPromises()
  await click('Send')
  expect(card()?.textContent).toContain('Thank you')

  await click('Close')
  await vi.waitFor(() => expect(card()).toBeNull())
  // `leave` dismisses a survey only at the first step, and this one was closed at a later step.
  expect(requests().filter((request) => request.startsWith('PATCH'))).toEqual([])
})

it('on narrow screens a score is preselected, and closing the survey without an answer declines it', async () => {
  await open({ isWide: false })
  expect(button('Send')?.disabled).toBe(false)
  expect(card()?.querySelector('.chosen')?.textContent).toBe('6')
  await click('Close')
  await vi.waitFor(() => expect(requests()).toContain('PATCH /dismiss/n1'))
})

it('stays on a question whose answer could not be saved', async () => {
  await open()
  await click('3')
  // Replaces the replies after the survey has opened, so that the first request to fail is the one
  // that saves the answer.
  asked = answerRequests({ '*': new Error('offline') })
  await click('Send')
  expect(card()?.textContent).toContain('How likely?')
  expect(button('Send')?.disabled).toBe(false)
})

it('saves an answer only once if the next question could not be loaded', async () => {
  // The entries serve the first question, the failed load after saving, the check whether SCORE is
  // still asked, and the load of the next step. The check gets LESS_SATISFIED, which shows that
  // the score was saved, so the second click doesn't post it again.
  questions = [score, new Error('offline'), why, why]
  await open()
  await click('3')
  await click('Send')
  expect(card()?.textContent).toContain('How likely?')
  await click('Send')
  expect(card()?.textContent).toContain('What went wrong?')
  expect(requests().filter((request) => request === 'POST /save-answer')).toHaveLength(1)
})

it('shows nothing if its first question could not be loaded', async () => {
  questions = [new Error('offline')]
  await open()
  expect(card()).toBeNull()
})

it('waits for a later navigation if the user has opened another page before the first question came', async () => {
  onTestFinished(() => history.replaceState(null, '', '/'))
  answerRequests({
    'GET /api/nps/v1/nps-check': { uuid: 'n1' },
    'GET /api/nps/v1/get-question/n1'() {
      // Changes the page while `checkNps` waits for the question, so the path it noted at the
      // start no longer matches.
      history.replaceState(null, '', '/customer/tests/phq9/result/1')
      return score
    },
  })
  await open()
  expect([card(), store.state.nps]).toEqual([null, { created: true, started: false }])
})

it('creates surveys for signed-in users only, and looks for each of them once', async () => {
  // A visitor's call rejects without a reason, before any request is sent.
  await expect(createNps('VIDEO_SESSION')).rejects.toBeUndefined()
  tryStartNps()
  expect(asked).toEqual([])

  asked = answerRequests({ '*': {} })
  store.commit('userInfo/updateIsLoggedIn', true)
  tryStartNps()
  // Creating a survey sets `started` back to false, which allows one more check after the one
  // above.
  await createNps('VIDEO_SESSION')
  expect(asked.at(-1)?.body).toEqual({ eventTypeCode: 'VIDEO_SESSION' })
  expect(store.state.nps).toEqual({ created: true, started: false })

  tryStartNps()
  // The call before has set `started` synchronously, without waiting for its reply, so this one
  // returns at once.
  tryStartNps()
  expect(requests()).toEqual(['GET /nps-check', 'POST /create', 'GET /nps-check'])
})

it.each([
  ['the user has left the busy screen', { setup: () => usePausedSurveys(), render: () => null }],
  ['no dialog is open', { template: '<div class="q-dialog" />' }],
  ['nothing covers the page', { template: '<div class="q-loading" />' }],
])('shows the survey only once %s', async (_, screen) => {
  store.commit('userInfo/updateIsLoggedIn', true)
  // The screen must be in the document, because two of the three cases are detected with a query
  // on it.
  const busyScreen = mount(screen, { attachTo: document.body })
  tryStartNps()
  await flushPromises()
  // `started` is first true and becomes false again when the paused survey is put off. Without
  // this wait, the second attempt below could be skipped as already started.
  await vi.waitFor(() => expect(store.state.nps).toEqual({ created: true, started: false }))
  expect(card()).toBeNull()

  busyScreen.unmount()
  tryStartNps()
  await vi.waitFor(() => expect(card()).not.toBeNull())
})
