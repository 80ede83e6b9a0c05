/*
 * Tests the matching questionnaire as a whole, from the first page to the specialist or the
 * condition found. `open` mounts it with a store, a router in memory and faked replies; `choose`
 * then answers page by page and `settle` lets requests and timers finish. Tests change `replies`
 * midway to make a later request fail or wait, and read the results from `asked`, `loads` and the
 * page's title. The questions for domain 1 lead to a specialist, while those for domain 8 form a
 * dialogue about a symptom that leads to a condition.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../../tests/support/replies'
import { notify } from '@/core/notices/notify'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getLocalStorage } from '@/core/storage'
// The questionnaire loads the account forms and the result only when it needs them. These imports load them before the
// tests.
import { login } from '@/features/accounts'
import { createStore, type AppStore } from '@/store'
import AutomatedMatching from './AutomatedMatching.vue'
import './SymptomResult.vue'

// The account forms use the captcha, which is replaced so that they can be mounted without loading
// it.
vi.mock('@/plugins/captcha', () => ({ useCaptcha: () => ({}) }))

const match = '/rest/v2/public/match'
/**
 * A function, because the body of a response can be read only once and the same request may be
 * repeated.
 */
const refused = (status: number) => () => Response.json({}, { status })
const domains = [
  { id: 1, code: 'PSIHO', areaCode: 'WELLBEING', name: 'Psychology' },
  { id: 8, code: 'MEDICAL', areaCode: 'MEDICAL', name: 'Medicine' },
]
const gender = { code: 'GENDER', type: 'radio', name: 'Gender?', values: { F: 'Female', M: 'Male' } }
const problem = { code: 'PROBLEM', type: 'textarea', name: 'What is the matter?' }
const symptom = { code: 'PROBLEM_SHORT', type: 'input-text', name: 'Which symptom?' }
const strength = { code: 'STRENGTH', type: 'radio', name: 'How strong?', values: { 1: 'A little' }, index: 4 }
/**
 * Marks a question as part of the symptom dialogue. There, an answer makes the questionnaire ask
 * the same address for the next questions, until it gets an empty list.
 */
const inDialogue = (question: object) => ({ ...question, symptomMatching: true })

let store: AppStore
let router: Router
let wizard: VueWrapper
let replies: Record<string, unknown>
let asked: Asked[]
let loads: string[]

beforeEach(() => {
  // Only the timeouts are faked. `Date` stays real, which the test with a saved timestamp uses.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  getLocalStorage().clear()
  // Page loads are recorded here. An empty list means that the user was not sent to another page.
  loads = watchPageLoads()
  // These replies describe a client whose search succeeds at once. Tests replace single entries,
  // even after the questionnaire has been opened, so this must stay the very object that
  // `answerRequests` received.
  replies = {
    'GET /rest/v2/public/languages': [{ code: 'EN', name: 'English' }],
    'GET /rest/v2/public/domainAreas': ['WELLBEING', 'MEDICAL'].map((code) => ({ code, name: code })),
    'GET /rest/v2/public/domains': domains,
    [`GET ${match}/questions/1/en`]: [problem, gender],
    [`GET ${match}/questions/8/en`]: [gender, { ...gender, code: 'AGE' }, symptom].map(inDialogue),
    [`GET ${match}/sessionObject`]: null,
    [`POST ${match}/saveAnswer`]: 'm1',
    [`POST ${match}/query`]: { userId: 7 },
    'GET /rest/v2/match/m1/specialist': { matchedSpecialistId: 7 },
    'GET /rest/v2/client/invalidEmail': { email: null },
    '*': {},
  }
  asked = answerRequests(replies)
})

/** Waits until the replies have arrived and the next page is shown. */
async function settle() {
  // A reply can start a timer and a timer can start a request, so both are processed in turn. Four
  // rounds cover 800 ms of faked time.
  for (let round = 0; round < 4; round++) {
    await flushPromises()
    await vi.advanceTimersByTimeAsync(200)
  }
}

async function open(query = '', isLoggedIn = true) {
  store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:path(.*)*', component: { render: () => null } }],
  })
  // This entry gives the Back button a page to leave to. Without it, the questionnaire would be
  // the first entry of the history.
  await router.push('/home')
  await router.push(`/matching${query}`)
  wizard = await mountApp(AutomatedMatching, { store, router, plugins: [pemixRoute, pemixAnalytics] })
  await settle()
}

/**
 * Shortens the addresses, so "GET /rest/v2/public/match/back" becomes "GET /back".
 */
const requests = () => asked.map(({ request }) => request.replace(match, ''))
const title = () => wizard.find('h2').text()
/**
 * `get` throws if the element is missing, so a test stops at the page where it went astray.
 */
const tap = (id: string) => wizard.get(`[data-tst="${id}"]`).trigger('click')

/**
 * Each answer has to settle first, because the next button exists only on the following page.
 */
async function choose(...ids: string[]) {
  for (const id of ids) {
    await tap(id)
    await settle()
  }
}

/**
 * The reply lists the description before the gender, but the questionnaire asks for the
 * description last. The text is 50 characters long, enough to be accepted, and is not sent yet.
 */
const writeProblem = async () => {
  await choose('LANGUAGE_EN', 'DOMAIN_AREA_WELLBEING', 'DOMAIN_PSIHO', 'QUESTIONS_F')
  await wizard.get('textarea').setValue('x'.repeat(50))
}

it('finds a specialist with only one request, even after a double tap', async () => {
  await open()
  await writeProblem()
  // Both taps happen before anything can be answered, so only the questionnaire's own guard can
  // prevent a second request.
  await Promise.all([tap('SEND_MESSAGE'), tap('SEND_MESSAGE')])
  await settle()

  const queries = asked.filter(({ request }) => request.includes('/query'))
  const answers = { GENDER: 'F', PROBLEM: 'x'.repeat(50) }
  expect(queries.map(({ body }) => body)).toEqual([
    { matchingRequestId: 'm1', domainId: 1, lang: 'EN', answers },
  ])
  expect(loads).toEqual(['/customer/messages?matchedSpecialistId=7'])
  // After a match, the saved progress is overwritten with an empty first page, so that the next
  // visit has nothing to continue.
  expect(asked.at(-1)?.body).toMatchObject({ page: 1, answers: {} })
})

// A failed save keeps the client on the same question with the notice. The next try removes the
// notice once and moves on.
it('shows the notice about an unsaved answer only until the next try', async () => {
  const dismiss = vi.fn()
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  await open()
  await choose('LANGUAGE_EN', 'DOMAIN_AREA_WELLBEING', 'DOMAIN_PSIHO')
  const saved = replies[`POST ${match}/saveAnswer`]
  replies[`POST ${match}/saveAnswer`] = refused(500)
  await choose('QUESTIONS_F')
  expect(title()).toContain('Gender?')
  expect(dismiss).not.toHaveBeenCalled()

  replies[`POST ${match}/saveAnswer`] = saved
  await choose('QUESTIONS_F')
  expect(title()).toContain('What is the matter?')
  expect(dismiss).toHaveBeenCalledOnce()
})

// The button in the alert repeats the failed request, and the notice must go away together with
// the alert.
it('removes the notice about a list that failed to load when the client tries again', async () => {
  const dismiss = vi.fn()
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  const languages = replies['GET /rest/v2/public/languages']
  replies['GET /rest/v2/public/languages'] = refused(500)
  await open()
  replies['GET /rest/v2/public/languages'] = languages
  await wizard.get('[role=alert] button').trigger('click')
  await settle()
  expect(wizard.text()).toContain('English')
  expect(dismiss).toHaveBeenCalledOnce()
})

// With no match, or none left, the questionnaire returns to the language page. After a failure or
// a lost reply it stays on the description, so that the client can send it again.
it.each([
  ['nobody fits', null, 'In what language', 'no Specialists right now'],
  ['there are no more matches', refused(403), 'In what language', 'maximum number'],
  ['the search fails', refused(404), 'What is the matter?', 'Server error'],
  ['the reply is lost', new Error('offline'), 'What is the matter?', 'may have been sent'],
])('says that %s, and can search again', async (_, reply, next, notice) => {
  // The message may come through either function, so the calls of both are searched.
  const told = [vi.spyOn(notify, 'notice'), vi.spyOn(notify, 'error')]
  await open()
  await writeProblem()
  replies[`POST ${match}/query`] = reply
  await choose('SEND_MESSAGE')
  expect(title()).toContain(next)
  expect(loads).toEqual([])
  expect(told.flatMap(({ mock }) => mock.calls).at(-1)?.[0].text).toContain(notice)

  replies[`POST ${match}/query`] = { userId: 7 }
  // The answers must be given again only if the questionnaire has started over.
  if (next.startsWith('In')) await writeProblem()
  await choose('SEND_MESSAGE')
  expect(loads).toHaveLength(1)
})

// Within one visit, the text survives the return to the first page. After leaving, a new visit
// starts with an empty field.
it('keeps the description for another search if nobody fits, but not for the next visit', async () => {
  replies[`POST ${match}/query`] = null
  await open()
  await writeProblem()
  await choose('SEND_MESSAGE')
  const description = async () => {
    await choose('LANGUAGE_EN', 'DOMAIN_AREA_WELLBEING', 'DOMAIN_PSIHO', 'QUESTIONS_F')
    return wizard.get('textarea').element.value
  }
  // From here on, the back end returns the progress that was last saved, as it would on a real
  // second visit.
  replies[`GET ${match}/sessionObject`] = asked.at(-1)?.body
  expect(await description()).toBe('x'.repeat(50))
  wizard.unmount()
  await open()
  expect(await description()).toBe('')
})

/**
 * Imitates a browser that hides the tab: the property changes first, then the event is fired.
 */
const hide = () => {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
}
// Leaving or hiding the page saves a client's unfinished text. It is not sent for a visitor, nor
// when the back end says that the session has ended.
it.each([
  ['a client leaves the page', true, () => wizard.unmount(), true],
  [
    'a client leaves the page after a failed save',
    true,
    async () => {
      replies[`POST ${match}/sessionObject`] = refused(503)
      hide()
      await flushPromises()
      // Forgets the failed save, so that only a new one made on leaving counts.
      asked.length = 0
      wizard.unmount()
    },
    true,
  ],
  ['the page of a client is hidden', true, hide, true],
  [
    'the page of a client is hidden after the end of the session',
    true,
    () => {
      replies['GET /rest/v2/public/islogged'] = false
      hide()
    },
    false,
  ],
  ['the page of a visitor is hidden', false, hide, false],
])('when %s, an unfinished description is saved: %s', async (_, isLoggedIn, leave, isSaved) => {
  await open('', isLoggedIn)
  await writeProblem()
  // Drops the earlier requests, so that the expectation sees only those caused by leaving.
  asked.length = 0
  await leave()
  await flushPromises()
  expect(JSON.stringify(asked).includes('x'.repeat(50))).toBe(isSaved)
})

// The match was made although nobody saw it. The progress is cleared all the same, but a client
// who has left must not be sent to another page.
it('offers nothing to continue after a search whose result arrives when the client has left the page', async () => {
  const { reply, arrive } = laterReply()
  replies[`POST ${match}/query`] = reply
  await open()
  await writeProblem()
  await choose('SEND_MESSAGE')
  wizard.unmount()
  arrive({ userId: 7 })
  await flushPromises()
  expect(asked.at(-1)?.body).toMatchObject({ page: 1, domainId: null })
  expect(loads).toEqual([])
})

it('sends nothing to a specialist if the client goes back while the answer is being saved', async () => {
  await open()
  await writeProblem()
  const { reply, arrive } = laterReply()
  // The reply is replaced only now, so the gender was saved normally and just the description is
  // kept waiting.
  replies[`POST ${match}/saveAnswer`] = reply
  await choose('SEND_MESSAGE')
  await wizard.get('.gtm_amGoBack_001').trigger('click')
  arrive('m1')
  await settle()
  expect(title()).toContain('Gender?')
  // The search starts only after the answer has been saved. Going back in between must cancel it,
  // even though the save succeeds.
  expect(requests().join()).not.toContain('/query')
})

// Each tap asks again whether the address is confirmed, so a client who has confirmed it meanwhile
// can go on without reloading.
it('finds no specialist while the client’s e-mail address is unconfirmed, but can be tried again', async () => {
  replies['GET /rest/v2/client/invalidEmail'] = { email: 'me@example.com' }
  await open()
  await writeProblem()
  await choose('SEND_MESSAGE', 'SEND_MESSAGE')
  expect(requests().filter((request) => request.includes('invalidEmail'))).toHaveLength(2)
  expect(requests().join()).not.toContain('/query')
  // The client may leave for the confirmation mail, and come back to a new page.
  expect(asked.at(-1)?.body).toMatchObject({ page: 5, answers: { PROBLEM: 'x'.repeat(50) } })
})

// A specialization without questions can't be used. The client lands on the choice of domain
// areas, from where the specializations can be opened again.
it.each([
  ['fail to load', refused(403)],
  ['are missing', []],
])('goes back to the previous page when the questions for the chosen specialization %s', async (_, reply) => {
  replies[`GET ${match}/questions/1/en`] = reply
  await open()
  await choose('LANGUAGE_EN', 'DOMAIN_AREA_WELLBEING', 'DOMAIN_PSIHO')
  expect(title()).toContain('select a domain')
  await choose('DOMAIN_AREA_WELLBEING')
  expect(title()).toContain('specialization')
})

it('reads the saved progress before it saves any, and can continue from there', async () => {
  const kept = {
    page: 5,
    languageCode: 'EN',
    domainAreaCode: 'WELLBEING',
    domainId: 1,
    answers: { GENDER: 'M' },
  }
  const offer = vi.spyOn(notify, 'info')
  const { reply, arrive } = laterReply()
  replies[`GET ${match}/sessionObject`] = reply
  await open()
  await choose('LANGUAGE_EN')
  // The earlier progress is still being read, and saving now would overwrite it before the client
  // could continue it.
  expect(requests()).not.toContain('POST /sessionObject')

  arrive({ ...kept, timestamp: Date.now() - 60_000 })
  await settle()
  // The offer to continue is a notice, and its "Yes" action is called directly.
  offer.mock.lastCall?.[0].actions?.find(({ label }) => label === 'Yes')?.handler?.()
  await settle()
  expect(title()).toContain('What is the matter?')
  router.back()
  await settle()
  // Going back shows the gender from the saved progress, so the answers were restored as well as
  // the page.
  expect(wizard.get('[data-tst="QUESTIONS_M"]').attributes('aria-pressed')).toBe('true')
})

// The answers are kept in the browser across the page load of a login. Page 6 lies behind the last
// question, so the search runs at once, with the stored request ID. Afterwards the stored state is
// removed, so that it can't start another search.
it('finds the specialist after a login, with the answers given before it', async () => {
  const visit = { requestId: 'm1', page: 6, languageCode: 'EN', domainId: 1, answers: { GENDER: 'F' } }
  getLocalStorage().setItem('automatedMatchingState', JSON.stringify(visit))
  await open('?loggedin')
  expect(asked.find(({ request }) => request.includes('/query'))?.body).toMatchObject({
    matchingRequestId: 'm1',
    answers: { GENDER: 'F' },
  })
  expect(loads).toHaveLength(1)
  expect(getLocalStorage().getItem('automatedMatchingState')).toBeNull()
})

// The description "I" is too short, so the client returns to that question instead of being
// matched.
it('continues with incomplete answers after a login, without sending them to a specialist', async () => {
  const visit = { requestId: 'm1', page: 5, languageCode: 'EN', domainId: 1, answers: { PROBLEM: 'I' } }
  getLocalStorage().setItem('automatedMatchingState', JSON.stringify(visit))
  await open('?loggedin')
  expect(title()).toContain('What is the matter?')
  expect(requests().join()).not.toContain('/query')
})

it('asks a visitor to create an account, and deletes the saved progress', async () => {
  await open('', false)
  await writeProblem()
  await choose('SEND_MESSAGE')
  expect(wizard.text()).toContain('Create an account')
  // The sign-up form is imported on demand, so the test waits for the import before looking for
  // the form.
  await vi.dynamicImportSettled()
  await flushPromises()
  expect(wizard.findComponent({ name: 'SignUpForm' }).exists()).toBe(true)
  // The progress is reset once the visitor has been asked to create an account, and no search is
  // made without a login.
  expect(asked.findLast(({ request }) => request.includes('/sessionObject'))?.body).toMatchObject({
    page: 1,
    answers: {},
  })
  expect(requests().join()).not.toContain('/query')
})

/** Logs in as the dialog in the page's header does, which leaves the questionnaire open. */
async function logIn() {
  await login({ username: 'maya@example.com', password: 'x', callback: () => {} })
  await settle()
}

const send = () => choose('SEND_MESSAGE')

// Only a questionnaire that is complete, still open and on its last page may react to a login. In
// the second case the description was written but not sent.
it.each<[string, () => Promise<unknown>, boolean]>([
  ['that is complete leads to a specialist', send, true],
  ['that is incomplete leads nowhere', async () => {}, false],
  ['whose last page was left with Back leads nowhere', () => send().then(() => router.back()), false],
  ['that was closed leads nowhere', () => send().then(() => wizard.unmount()), false],
  [
    'that was closed before its last reply arrived leads nowhere',
    async () => {
      // The questionnaire is closed while its answer is still being saved. The late reply must not
      // make it ready for the login that follows.
      const { reply, arrive } = laterReply()
      replies[`POST ${match}/saveAnswer`] = reply
      await send()
      wizard.unmount()
      arrive('m1')
    },
    false,
  ],
])('at a login, a questionnaire %s', async (_, act, isMatched) => {
  await open('', false)
  await writeProblem()
  await act()
  await settle()
  await logIn()
  expect(loads).toEqual(isMatched ? ['/customer/messages?matchedSpecialistId=7'] : [])
})

it.each([
  ['starts anew for a client whom the login has matched', true, 'In what language'],
  ['still asks a visitor to log in', false, 'Create an account'],
])('after Back, the questionnaire %s', async (_, hasLoggedIn, text) => {
  await open('', false)
  await writeProblem()
  await send()
  if (hasLoggedIn) {
    await logIn()
    expect(wizard.text()).toContain('currently searching')
  }
  // Browsers fire this event with `persisted` set when they restore a page from memory after Back.
  // The component is then still alive in its old state. A plain event lacks the property, so it is
  // added.
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  await settle()
  expect(wizard.text()).toContain(text)
})

it('goes back page by page with the browser’s Back button, and then leaves', async () => {
  await open()
  await choose('LANGUAGE_EN', 'DOMAIN_AREA_WELLBEING', 'DOMAIN_PSIHO')
  // The questionnaire's own Back button moves from the gender to the specialization. The browser's
  // button then has to go on from there.
  await wizard.get('.gtm_amGoBack_001').trigger('click')
  // Chrome's button skips entries that are added while the user goes back.
  const addEntry = vi.spyOn(router.options.history, 'push')
  for (const [path, text] of [
    ['/matching', 'select a domain'],
    ['/matching', 'In what language'],
  ] as const) {
    // The pages of the questionnaire are history entries with the same path, so only the title
    // shows which page is open.
    router.back()
    await settle()
    expect(router.currentRoute.value.path).toBe(path)
    expect(title()).toContain(text)
  }
  router.back()
  await settle()
  expect(router.currentRoute.value.path).toBe('/home')
  // Going back may only move through existing entries.
  expect(addEntry).not.toHaveBeenCalled()
})

async function describeSymptom() {
  // The medical area leads straight to the questions. The second tap on "F" answers the age
  // question, which borrows the values of the gender.
  await choose('LANGUAGE_EN', 'DOMAIN_AREA_MEDICAL', 'QUESTIONS_F', 'QUESTIONS_F')
  await wizard.get('[data-tst="MESSAGE_SHORT"]').setValue('headache')
  // Must be set before the symptom is sent, because sending it fetches the next questions from the
  // same address.
  replies[`GET ${match}/questions/8/en`] = [inDialogue(strength)]
  await choose('SEND_MESSAGE_SHORT')
}

it('tells the back end when the client goes back to the last question about a symptom', async () => {
  await open()
  await describeSymptom()
  // The title begins with the number of the page, directly followed by the question.
  expect(title()).toBe('6How strong?')
  // The browser's button and the questionnaire's own must behave alike. At the end of each round
  // the symptom is sent again, which leads back to page 6 for the next round.
  for (const goBack of [() => router.back(), () => wizard.get('.gtm_amGoBack_001').trigger('click')]) {
    asked.length = 0
    await goBack()
    await settle()
    expect(requests()).toContain('GET /back')
    expect(title()).toBe('5Which symptom?')
    await choose('SEND_MESSAGE_SHORT')
  }
})

it('says whether a condition was found only after the reply', async () => {
  await open()
  await describeSymptom()
  const { reply, arrive } = laterReply()
  // An empty list ends the dialogue, so the answer on the strength is followed by the search for a
  // condition.
  replies[`GET ${match}/questions/8/en`] = []
  replies[`POST ${match}/query`] = reply
  await choose('QUESTIONS_1')
  const text = () => wizard.text()
  expect(text()).toContain('currently searching')
  expect(text()).not.toContain('do not correspond')

  arrive(Response.json({}, { status: 503 }))
  await settle()
  // A failed search says nothing about the symptom, so it must not look as if no condition had
  // been found. The alert's button repeats the search.
  expect(text()).not.toContain('do not correspond')

  const condition = { id: 1, name: 'Migraine', categories: null, extras: { hint: 'Rest' } }
  replies[`POST ${match}/query`] = { condition }
  await wizard.get('[role=alert] button').trigger('click')
  await settle()
  expect(text()).toMatch(/Condition: Migraine.*Read more/)
})

it.each([
  ['the next question', `GET ${match}/questions/8/en`, 'How strong?'],
  ['the condition', `POST ${match}/query`, 'reached the maximum number'],
])('says that there are no more matches instead of %s, without "Retry"', async (_, request, shown) => {
  const notice = vi.spyOn(notify, 'notice')
  await open()
  await describeSymptom()
  replies[`GET ${match}/questions/8/en`] = []
  // Comes after the empty list on purpose: in the first case it replaces that list with the
  // refusal, in the second the dialogue ends normally and the search is refused.
  replies[request] = refused(403)
  await choose('QUESTIONS_1')
  // Exactly one notice may appear. Trying again would not help once the maximum is reached, so no
  // "Retry" is offered.
  expect(notice.mock.calls.map(([{ text }]) => text)).toEqual([expect.stringContaining('maximum number')])
  expect(wizard.text()).toContain(shown)
  expect(wizard.html()).not.toMatch(/Retry|do not correspond|Symptom not found/)
})

// For a visitor, the search waits for the login. The condition is then shown on the same page,
// unlike a matched specialist, who is opened through a page load.
it('shows the condition after a visitor has logged in on the last page', async () => {
  await open('', false)
  await describeSymptom()
  replies[`GET ${match}/questions/8/en`] = []
  replies[`POST ${match}/query`] = { condition: { id: 1, name: 'Migraine', categories: null, extras: {} } }
  await choose('QUESTIONS_1')
  expect(requests().join()).not.toContain('/query')
  await logIn()
  expect(wizard.text()).toContain('Condition: Migraine')
  expect(loads).toEqual([])
})

// The ID "NF" and an empty reply are treated alike: both mean that no condition was found, and a
// product is suggested instead.
it.each([{ condition: { id: 'NF' } }, null])(
  'suggests other help after the reply %j, and can start again',
  async (reply) => {
    await open()
    await describeSymptom()
    replies[`GET ${match}/questions/8/en`] = []
    replies[`POST ${match}/query`] = reply
    const product = { title: 'A doctor who listens', slug: 'doctor' }
    replies['GET /rest/pemix-products/v1/tag/other/page/1/count/1'] = { products: [product], total: 1 }
    await choose('QUESTIONS_1')
    expect(wizard.text()).toContain('do not correspond')
    expect(wizard.text()).toContain('A doctor who listens')
    await choose('RESET_SYMPTOM_CHECKER')
    // Starting again returns to the choice of the area, not to the language, which was answered
    // before.
    expect(title()).toContain('select a domain')
  },
)
