/*
 * Runs a whole questionnaire against a local back end, from its introduction to the result, and
 * checks what the user sees, which answers are sent and which are stored. A test calls `open`,
 * which sets up the replies, a store, a router and the page, and then acts through `tap`, `press`
 * or the router. These helpers end with `settle`, so that the next check sees a page at rest.
 * `asked` records requests for `sent`, while `run` reads the back end's own record. The tests
 * share the variables that `open` assigns, so opening a second page replaces the store, router and
 * wrapper of the first.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { Notify } from 'quasar'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { scales } from '../../../../backend/scales/scales'
import { runsIn } from '../../../../backend/scales/runs'
import { demoPassword } from '../../../../backend/people/seed/newPerson'
import { useLocalBackend } from '../../../../tests/support/backend'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../../tests/support/replies'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { askConfirmation } from '@/core/notices/confirmation'
import { getLocalStorage, getSessionStorage } from '@/core/storage'
import { createStore, type AppStore } from '@/store'
import { readResultToken, writeResultToken } from './resultToken'
import ScaleQuestionnaire from './ScaleQuestionnaire.vue'
// These components load asynchronously. Imported here, they are ready when the tests need them.
import './frame/ScaleLogin.vue'
import '@/design-system/controls/QPemixSelect.vue'

vi.mock('@/plugins/captcha', () => ({ useCaptcha: () => ({}) }))
// Without a factory, the mocked functions return undefined, so a test that reaches the question
// must supply the user's choice.
vi.mock('@/core/notices/confirmation')

const backend = useLocalBackend()
const save = '/api/assessment/respondent/save'
/**
 * A function, because the body of a `Response` can be read only once and each request therefore
 * needs a new one.
 */
const refused = () => Response.json({ errorMessage: 'Out of order' }, { status: 500 })

let store: AppStore
let router: Router
let wizard: VueWrapper
let asked: Asked[]

beforeEach(() => {
  // `Date` isn't in this list and stays real, so the current year in the burnout test is the same
  // one that the page sees.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] })
  vi.spyOn(window, 'scrollTo').mockImplementation(() => {})
  getSessionStorage().clear()
})

/**
 * The number of requests that the local back end is still handling. A reply that a test holds back
 * isn't counted, so `settle` can return while that reply is pending.
 */
let waiting = 0
async function answer(request: Request): Promise<Response> {
  waiting++
  // `finally` also counts down after a failure. Otherwise, `settle` would loop forever.
  return backend.answer(request).finally(() => waiting--)
}

/** Waits until all replies have arrived and the next page is shown. */
async function settle() {
  // Five rounds of 100 ms make 500 ms, which outlasts the pause of 300 ms between a saved answer
  // and the next question. Several rounds are needed because a timer can start a request, whose
  // reply can start a timer in turn.
  for (let round = 0; round < 5; round++) {
    // Flushes before the first look at `waiting`, since a click may not have sent its request yet.
    do await flushPromises()
    while (waiting)
    await vi.advanceTimersByTimeAsync(100)
  }
}

/** `replies` take precedence over those of the local back end. */
async function open(path: string, isLoggedIn: boolean, replies: Record<string, unknown> = {}) {
  // Later calls of `answerRequests` within a test change the replies, but leave `asked` as it is.
  asked = answerRequests(replies, answer)
  if (isLoggedIn) await backend.signIn('regular')
  // A new store makes a second `open` behave like a reload: nothing loaded earlier is left, while
  // the back end still knows the saved runs.
  store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  // Both routes use the same component, so Vue Router keeps its instance when a finished test
  // moves on to the address of its result.
  const shown = { component: ScaleQuestionnaire, props: true }
  router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/tests', name: 'scaleList', component: { render: () => null } },
      { path: '/tests/:slug', name: 'scale', ...shown },
      { path: '/tests/:slug/:result', name: 'scaleResult', ...shown },
      { path: '/:path(.*)*', name: '404', component: { render: () => null } },
    ],
  })
  // Puts the list below the test in the history, so that `router.back()` has an entry to return
  // to.
  await router.push('/tests')
  await router.push(path)
  wizard = await mountApp(
    { template: '<RouterView />' },
    { store, router, plugins: [pemixRoute, pemixAnalytics] },
  )
  await settle()
}

const tst = (id: string) => wizard.find(`[data-tst="${id}"]`)
async function tap(id: string, place = 0) {
  await wizard.findAll(`[data-tst="${id}"]`)[place]!.trigger('click')
  await settle()
}
async function press(label: string) {
  await wizard
    .findAll('button')
    .find((button) => button.text() === label)!
    .trigger('click')
  await settle()
}
const question = () => Number(wizard.find('[data-tst="CURRENT_QUESTION"]').text())
/**
 * Matches both forms of the address: the first answer goes to the bare path, and later ones to the
 * path with the respondent's id.
 */
const sent = () =>
  asked.filter(({ request }) => request.includes(save)).map(({ body }) => body as Record<string, unknown>)
/**
 * Needs at least one saved answer, because a run doesn't exist before that.
 */
const run = () => [...runsIn(backend).values()].at(-1)!

it.each([refused, () => new Error('No reply')])(
  'stays on a question until its answer is saved',
  async (fail) => {
    let isDown = true
    // Returning undefined passes the request on to the local back end, so the same page can fail
    // first and succeed later.
    await open('/tests/insomnia', true, { [`POST ${save}`]: () => (isDown ? fail() : undefined) })
    const notices = vi.spyOn(Notify, 'create')
    await tap('START_TEST')
    await tap('RESPONSE_2')
    expect(question()).toBe(1)
    // `save` puts the answer into the store before it sends it. After the failure it must restore
    // the previous state, which here is no answer.
    expect(wizard.find('[aria-pressed=true]').exists()).toBe(false)
    expect(notices).toHaveBeenCalledOnce()

    isDown = false
    await tap('RESPONSE_3')
    expect(question()).toBe(2)
    expect(Object.values(run().answers)).toEqual([3])
  },
)

it('accepts no answer on any page while another answer is being saved', async () => {
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  for (let page = 1; page <= 2; page++) await tap('RESPONSE_4')

  const late = laterReply()
  const limits = vi.spyOn(AbortSignal, 'timeout')
  answerRequests({ [`POST ${save}/${run().id}`]: late.reply }, answer)
  await tap('RESPONSE_0')
  // The pages share one `saving` state, so a request without a time limit could block answers for
  // as long as the reply is missing.
  expect(limits.mock.lastCall![0]).toBeLessThanOrEqual(15_000)
  expect(tst('RESPONSE_4').attributes('disabled')).toBeDefined()
  await press('Back')
  expect(question()).toBe(2)
  expect(tst('RESPONSE_4').attributes('disabled')).toBeDefined()

  late.arrive(run().id)
  await settle()
  // The reply belongs to question 3, whose page has been left. Its scope is no longer active, so
  // `save` doesn't turn the page.
  expect(question()).toBe(2)
  answerRequests({}, answer)
  // Answers questions 2 to 5, and replaces the 0 that was held back on question 3. The fourth
  // question counts in reverse: 4 + 4 + 4 + 4 (for the answer 0) + 4 = 20.
  for (const answer of [4, 4, 0, 4]) await tap(`RESPONSE_${answer}`)
  expect(tst('TEST_RESULT_INSOMNIA').text()).toBe('20 / 20')
})

it('asks before the answers of an unfinished test are lost, but not when the user leaves the result', async () => {
  const isAsked = () => {
    // The event must be cancelable. Otherwise, `defaultPrevented` would stay false even if the
    // page asked to stay.
    const reload = new Event('beforeunload', { cancelable: true })
    window.dispatchEvent(reload)
    return reload.defaultPrevented
  }
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  expect(isAsked()).toBe(false)
  await tap('RESPONSE_1')
  expect(isAsked()).toBe(true)

  // The user presses "Back" twice, and then chooses to stay. "Back" still leads to the previous question.
  vi.mocked(askConfirmation).mockResolvedValueOnce(false)
  for (let times = 0; times < 2; times++) {
    router.back()
    await settle()
  }
  // The first press only turns from question 2 to question 1. The second would leave the test, so
  // it is the one that asks.
  expect(askConfirmation).toHaveBeenCalledOnce()
  await tap('RESPONSE_1')
  expect(question()).toBe(2)
  router.back()
  await settle()
  expect(question()).toBe(1)

  for (let page = 1; page <= 5; page++) await tap('RESPONSE_1')
  expect(tst('TEST_RESULT_INSOMNIA').exists()).toBe(true)
  expect(isAsked()).toBe(false)
  await router.push('/tests')
  expect(router.currentRoute.value.name).toBe('scaleList')
  // The count still includes the question from before, so leaving the result has added none.
  expect(askConfirmation).toHaveBeenCalledOnce()
})

it('leads to the login without asking when the session ends during a test', async () => {
  const loads = watchPageLoads()
  const relog = () => new Response('Please relog !', { status: 403 })
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  await tap('RESPONSE_1')
  // One answer is saved by now, so there is something to lose when the next request finds the
  // session ended.
  answerRequests({ '*': relog })
  await tap('RESPONSE_1')
  expect(loads).toEqual(['/login'])
})

it('shows "not found" for an unknown test, and offers the test in place of a deleted result', async () => {
  await open('/tests/nonsense', false)
  expect(router.currentRoute.value.name).toBe('404')

  // The token is well formed, so it is the back end's reply that shows the result to be missing.
  await open(`/tests/insomnia/${writeResultToken({ userId: 'gone', totalTime: 1 })}`, false)
  await press('Take the test')
  expect(tst('START_TEST').exists()).toBe(true)
})

it('saves all answers under one id, even if the user goes back and answers the first question again', async () => {
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  await tap('RESPONSE_4')
  await tap('RESPONSE_0')
  await press('Back')
  await press('Back')
  expect(question()).toBe(1)
  for (const answer of [1, 0, 0, 4, 0]) await tap(`RESPONSE_${answer}`)

  const { userId } = readResultToken(String(router.currentRoute.value.params.result))!
  expect(userId).toBe(run().id)
  // Two answers before going back and five afterwards make seven requests. Only the last one has
  // no question after it.
  expect(sent().map((body) => body.finished)).toEqual([false, false, false, false, false, false, true])
  // The new answer 1 replaces the 4. The others add nothing, since the 4 on the fourth question
  // counts as 0 in reverse.
  expect(tst('TEST_RESULT_INSOMNIA').text()).toBe('1 / 20')
  expect(asked.some(({ request }) => request === 'POST /api/nps/v1/create')).toBe(true)
})

// Each way ends on question 2 with the same answers stored, so the score must be the same, too.
it.each<[string, () => Promise<void>]>([
  ['goes on', async () => {}],
  ['returns and continues', () => press('Back').then(() => press('Continue'))],
  [
    'returns and answers again',
    () =>
      press('Back')
        .then(() => tap('RESPONSE_3'))
        .then(() => press('Continue')),
  ],
])('counts the first answer and its follow-up question when the user %s', async (_, act) => {
  await open('/tests/depression', true)
  await tap('START_TEST')
  await tap('RESPONSE_3')
  // The follow-up question has response buttons with the same ids as the main question, so the
  // search is limited to its own part of the page.
  await wizard.get('.follow-up [data-tst="RESPONSE_2"]').trigger('click')
  await settle()
  expect(question()).toBe(2)
  await act()
  for (const answer of [4, 1, 1, 1, 0]) await tap(`RESPONSE_${answer}`)
  // The last question has follow-up questions, so its answer doesn't turn the page by itself, even
  // though 0 calls for none of them.
  await press('Continue')
  expect(tst('TEST_RESULT_PHQ9').text()).toBe('8 / 22')
})

it('leads from the first question to the list with "Back", but stays once on a result', async () => {
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  router.back()
  await settle()
  expect(router.currentRoute.value.name).toBe('scaleList')

  await router.push('/tests/insomnia')
  await settle()
  await tap('START_TEST')
  for (let page = 1; page <= 5; page++) await tap('RESPONSE_1')
  // The first press stays on the result, and the second leads to the introduction.
  for (const place of ['TEST_RESULT_INSOMNIA', 'START_TEST']) {
    router.back()
    await settle()
    expect(tst(place).exists()).toBe(true)
  }
  router.forward()
  await settle()
  await tap('RESTART_TEST')
  expect(router.currentRoute.value.name).toBe('scale')
  expect(tst('START_TEST').exists()).toBe(true)
})

it('moves the focus to the start button when a test is restarted', async () => {
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  await tap('RESPONSE_1')
  await tap('RESTART_TEST')
  expect(document.activeElement).toBe(tst('START_TEST').element)
})

it('asks follow-up questions in order, and forgets them when the user goes back to another page', async () => {
  await open('/tests/depression', true)
  await tap('START_TEST')
  await tap('RESPONSE_1')
  // The answer 1 doesn't activate the follow-up question, but the page still waits for "Continue"
  // because the question has one.
  expect(wizard.findAll('.follow-up')).toHaveLength(0)
  await press('Continue')
  for (let page = 2; page < 6; page++) await tap('RESPONSE_1')

  await tap('RESPONSE_1')
  // This is the last page, but at counter 0 another follow-up question is still to come, so the
  // test can't be finished yet.
  expect(sent().at(-1)).toMatchObject({ finished: false })
  await wizard.get('.follow-up input').setValue('A move')
  await press('Continue')
  expect(wizard.get('.follow-up').text()).toContain('I would like to talk about it')
  expect(tst('RESPONSE_0').attributes('disabled')).toBeDefined()

  // The browser's button leaves the page at once and sets the counter to 0. It doesn't step back
  // through the follow-up questions.
  router.back()
  await settle()
  expect(question()).toBe(5)
  expect(tst('RESPONSE_0').attributes('disabled')).toBeUndefined()

  // Going back forgets the place among the follow-up questions, not the answers that were saved.
  expect(Object.values(run().answers)).toContain('A move')

  // An answer that is taken back is saved, too.
  await tap('RESPONSE_1')
  // The main answer is still in the store, so the first follow-up question shows without another
  // tap.
  await wizard.get('.follow-up input').setValue('')
  await press('Continue')
  // Turning the toggle on and off again gives an explicit false, which differs from a question
  // that was never answered.
  for (let taps = 1; taps <= 2; taps++) await wizard.get('.follow-up .q-toggle').trigger('click')
  await press('Continue')
  expect(router.currentRoute.value.name).toBe('scaleResult')
  expect(Object.values(run().answers)).toEqual(expect.arrayContaining(['', false]))
})

it('starts each list, picker and slider with a value of its own, not with the previous answer', async () => {
  await open('/tests/burnout', true)
  await tap('START_TEST')
  const adultSince = new Date().getFullYear() - 18
  expect(wizard.get<HTMLInputElement>('.picker-field input').element.value).toBe(String(adultSince))
  await press('Continue')
  await press('Continue')
  const select = () => wizard.getComponent({ name: 'QPemixSelect' })
  // Two lists follow each other. If the second took over the control of the first, it would start
  // with 2 and could be sent unseen.
  for (const choice of [2, 1]) {
    expect(select().props('modelValue')).toBeUndefined()
    expect(wizard.findAll('button').at(-1)!.attributes('disabled')).toBeDefined()
    select().vm.$emit('update:modelValue', choice)
    await flushPromises()
    await press('Continue')
  }
  await tap('SAVE_SLIDER')
  // The year is shown as text but sent as a number. The final 1 comes from the untouched slider,
  // whose start value is 0 raised to its minimum.
  expect(sent().map(({ value }) => value)).toEqual([
    adultSince,
    expect.stringMatching(/^\d{4}-.*Z$/),
    2,
    1,
    1,
  ])

  // Leads from the page after the slider to the slider, and then to the second list, which shows
  // its earlier answer again.
  await press('Back')
  await press('Back')
  expect(select().props('modelValue')).toBe(1)
})

it('offers to retry when a result can’t be loaded', async () => {
  await open('/tests/insomnia', true)
  await tap('START_TEST')
  for (let page = 1; page <= 5; page++) await tap('RESPONSE_1')
  const { fullPath } = router.currentRoute.value

  // An empty list of scores arrives as a successful reply, but must count as a failure, too.
  // Otherwise, the page would congratulate the user without a result.
  for (const reply of [refused, []]) {
    await open(fullPath, true, { [`GET /api/assessment/respondent/${run().id}/result`]: reply })
    expect(wizard.text()).toContain('Retry')
    expect(wizard.text()).not.toContain('Congratulations')
    expect(router.currentRoute.value.fullPath).toBe(fullPath)
    expect(asked.some(({ request }) => request.includes('/nps/'))).toBe(false)
  }
  answerRequests({}, answer)
  await press('Retry')
  expect(tst('TEST_RESULT_INSOMNIA').exists()).toBe(true)
})

it('offers the test when the URL contains no valid result', async () => {
  // The token can be decoded, but `readResultToken` rejects an empty id, so no result is
  // requested.
  await open(`/tests/insomnia/${writeResultToken({ userId: '', totalTime: 3 })}`, true)
  await press('Take the test')
  expect(router.currentRoute.value.fullPath).toBe('/tests/insomnia')
  expect(tst('START_TEST').exists()).toBe(true)
})

it('ignores questions of another test that arrive late', async () => {
  const late = laterReply()
  await open('/tests/burnout', true, { 'GET /api/assessment/scale/burnout/questions': late.reply })
  expect(tst('START_TEST').exists()).toBe(false)
  await router.push('/tests/insomnia')
  await settle()
  // These late sections contain no questions. If they reached the store, they would replace those
  // of the insomnia test.
  late.arrive([{ scaleId: 5, questions: [] }])
  await settle()
  await tap('START_TEST')
  expect(wizard.text()).toContain(scales.find(({ slug }) => slug === 'insomnia')!.questions[0]!.name[0])
})

it('lets visitors log in before the results, which are then saved in their account', async () => {
  await open('/tests/anxiety', false)
  expect(wizard.find('.newsletter').exists()).toBe(true)
  await tap('START_TEST')
  for (let page = 1; page <= 6; page++) await tap('RESPONSE_1')
  // The id is stored once, although six answers were saved, because `keepRespondent` skips an id
  // that the page already has.
  expect(getSessionStorage().getItem('respondentIds')).toBe(JSON.stringify([run().id]))
  expect(router.currentRoute.value.name).toBe('scale')

  const { email, id } = backend.state.accounts.find((account) => account.case === 'regular')!
  // The login form loads asynchronously, so filling in the field is repeated until it exists.
  await vi.waitFor(() => wizard.get('.scale-login input[type=email]').setValue(email))
  await wizard.get('.scale-login form').trigger('submit')
  await settle()
  await wizard.get('.scale-login input[type=password]').setValue(demoPassword)
  await wizard.get('.scale-login form').trigger('submit')
  await vi.waitFor(() => expect(tst('TEST_RESULT_ANXIETY').exists()).toBe(true))
  expect(run().personId).toBe(id)
  // Once the run belongs to the account, the stored id must go, so that a later login doesn't
  // claim it again.
  expect(getSessionStorage().getItem('respondentIds')).toBeNull()
})

it('doesn’t offer the newsletter to visitors who have subscribed', async () => {
  // The same page shows the newsletter in the previous test, so this entry alone makes the
  // difference.
  getLocalStorage().setItem('newsletterSubscribed', 'true')
  await open('/tests/anxiety', false)
  expect(wizard.find('.newsletter').exists()).toBe(false)
})
