import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { notify } from '@/core/notices/notify'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import TermsAcceptance from './TermsAcceptance.vue'

const wizard = 'GET /rest/v2/specWizard/terms'
const status = 'GET /rest/v2/account/newTerms'
const acceptance = 'POST /rest/v2/account/newTerms'

beforeEach(() => {
  for (const kind of ['notice', 'success', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

async function open(props = {}, query = ''): Promise<VueWrapper> {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/', component: TermsAcceptance }],
  })
  await router.push(`/${query}`)
  return mountApp(TermsAcceptance, { props, router })
}

const save = (panel: VueWrapper) => (panel.vm as unknown as { save(): Promise<void> | false }).save()
const outcomes = (panel: VueWrapper) =>
  (['saved', 'validationError', 'saveError'] as const).filter((name) => panel.emitted(name))

it.each([
  ['the URL', {}, '?newTerms=true', true],
  ['another value in the URL', {}, '?newTerms=1', false],
  ['the prop, whatever the URL says', { newTerms: false }, '?newTerms=true', false],
])(
  'shows the introduction only if the terms are new, according to %s',
  async (_, props, query, hasIntroduction) => {
    answerRequests({ [wizard]: { termsAccepted: false } })
    const panel = await open(props, query)
    expect(panel.text().includes('New Legal Agreements')).toBe(hasIntroduction)
  },
)

test('sends the new terms once, when every document is accepted', async () => {
  const late = laterReply()
  const asked = answerRequests({ [wizard]: { termsAccepted: true }, [acceptance]: late.reply })
  const panel = await open({ newTerms: true })
  await panel.get('button').trigger('click')
  const [terms, privacy, cookies] = panel.findAll('[role=checkbox]')
  await terms!.trigger('click')
  await privacy!.trigger('click')
  expect(save(panel)).toBe(false)
  expect(outcomes(panel)).toEqual(['validationError'])
  expect(asked).toHaveLength(1)

  await cookies!.trigger('click')
  void save(panel)
  void save(panel)
  late.arrive(true)
  await flushPromises()
  expect(panel.emitted('saved')).toHaveLength(1)
  const body = { acceptedTerms: true, acceptedConfidentialityPolicy: true, acceptedCookiesPolicy: true }
  expect(asked.slice(1)).toEqual([expect.objectContaining({ request: acceptance, body })])
})

it.each([
  ['a wizard goes on when the request succeeds', { requireAccept: true }, { [status]: {} }, 'saved'],
  [
    'a wizard stays on the step when the request fails',
    { requireAccept: true },
    { [status]: new TypeError() },
    'validationError',
  ],
  [
    'new terms stay open when they can’t be saved',
    { newTerms: true },
    { [acceptance]: new TypeError() },
    'saveError',
  ],
])('%s', async (_, props, replies, outcome) => {
  answerRequests({ [wizard]: { termsAccepted: true }, ...replies })
  const panel = await open(props)
  if ('newTerms' in props) await panel.get('button').trigger('click')
  for (const box of panel.findAll('[role=checkbox][aria-checked=false]')) await box.trigger('click')
  await save(panel)
  expect(outcomes(panel)).toEqual([outcome])
})
