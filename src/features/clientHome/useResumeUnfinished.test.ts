/*
 * Mounts the composable in an empty component and checks whether it resumes a help request or a
 * reserved meeting. `openHome` prepares the replies, the kind of visit and the terms, and then
 * waits until the checks are over. Two spies record the result: `navigateForRole` for help
 * requests and `pemixRoute` for meetings.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { navigateForRole } from '@/core/navigation/navigation'
import { createStore } from '@/store'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { useResumeUnfinished } from './useResumeUnfinished'

vi.mock('@/core/navigation/navigation', async (original) => ({
  ...(await original()),
  navigateForRole: vi.fn(),
}))
const pemixRoute = vi.fn()
// This clears only the recorded calls. What the app remembers about an opened meeting can outlast
// a test.
beforeEach(() => vi.clearAllMocks())

const before = (hours: number) => Date.now() - hours * 3_600_000
const reserved = (hoursAgo: number) => ({ freeMeetingId: 'free-1', timestamp: before(hoursAgo) })
const helpAt = (pageQs: string, hoursAgo = 1) => ({ pageQs, timestamp: before(hoursAgo) })

async function openHome({
  isFirstPage = true,
  visit = 'navigate',
  hasTerms = false,
  freeMeeting = {} as unknown,
  getHelp = {} as unknown,
}) {
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ type: visit, name: '/' }] as never)
  answerRequests({ 'GET /rest/v2/public/freeMeeting': freeMeeting, 'GET /rest/v2/public/getHelp': getHelp })
  const store = createStore()
  // `hasTerms` means that terms are still due, not that they are accepted.
  store.commit('termsAndConditions/updateNewSpecialistTerms', {
    acceptedTerms: true,
    shouldValidatePhone: hasTerms,
  })
  const component = { render: () => null }
  const routes = [
    { path: '/', name: 'index', component },
    { path: '/customer/journal', component },
  ]
  const router = createRouter({ history: createMemoryHistory(), routes })
  // The spy is provided under the key "pemixRoute" in place of the real plugin, so no booking page
  // is needed among the routes.
  const home = await mountApp(
    { setup: () => useResumeUnfinished(isFirstPage), render: () => null },
    { store, router, plugins: [(app) => void app.provide('pemixRoute', pemixRoute)] },
  )
  // The composable returns no promise to wait for. Without this pause, the cases that expect no
  // navigation would pass before the replies arrive.
  await new Promise((resolve) => setTimeout(resolve, 20))
  return home
}

// The step must be at least 5 and the age below 12 hours: "6" after 1 hour is continued, "4" after
// 1 hour and "5" after 13 hours are not.
it.each([
  ['has reached step 5 is continued', { getHelp: helpAt('5') }, 1],
  ['is older than 12 hours is not continued', { getHelp: helpAt('5', 13) }, 0],
  ['has reached another step is not continued', { getHelp: helpAt('4') }, 0],
  ['is complete, but not sent yet, is continued', { getHelp: helpAt('6') }, 1],
  ['has reached step 5 is not continued on a later visit', { getHelp: helpAt('5'), isFirstPage: false }, 0],
  ['has reached step 5 is not continued after "Back"', { getHelp: helpAt('5'), visit: 'back_forward' }, 0],
  ['has reached step 5 is not continued before the terms', { getHelp: helpAt('5'), hasTerms: true }, 0],
])('a help request that %s', async (_, situation, times) => {
  await openHome(situation)
  expect(navigateForRole).toHaveBeenCalledTimes(times)
})

it('does nothing if the client has already gone to another page', async () => {
  const [freeMeeting, getHelp] = [laterReply(), laterReply()]
  const home = await openHome({ freeMeeting: freeMeeting.reply, getHelp: getHelp.reply })
  // The component stays mounted here, so only the router guard can notice that the client has
  // left.
  await home.vm.$router.push('/customer/journal')
  freeMeeting.arrive(reserved(1))
  getHelp.arrive(helpAt('5'))
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(pemixRoute).not.toHaveBeenCalled()
  expect(navigateForRole).not.toHaveBeenCalled()
})

it('opens a reserved meeting once, if it is younger than 12 hours and the terms are accepted', async () => {
  // These two cases must come first. Once a meeting has been opened, they would pass for the wrong
  // reason.
  await openHome({ freeMeeting: reserved(12) })
  await openHome({ freeMeeting: reserved(11), hasTerms: true })
  expect(pemixRoute).not.toHaveBeenCalled()

  // Each call creates a new store and router, so the memory of the opened meeting must lie outside
  // them.
  await openHome({ freeMeeting: reserved(11) })
  await openHome({ freeMeeting: reserved(11) })
  expect(pemixRoute.mock.calls).toEqual([
    [{ name: 'bookingWizard', params: { appId: 'free-1', specialistUrl: 'pemix' } }],
  ])
})
