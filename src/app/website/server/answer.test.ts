/*
 * Checks when `createAnswer` gives up on a page and answers 503, with fake timers instead of real
 * waiting. `renderPage` is mocked, and a result of undefined leads to the empty page with status
 * 200, so 200 means that the request got as far as rendering.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createAnswer } from './answer'
import { renderPage } from './renderPage'

vi.mock('./renderPage')

afterEach(() => void vi.useRealTimers())

const buildAnswer = () =>
  createAnswer({
    variables: {
      protocol: 'https://',
      appHost: 'orvia.example',
      locationPath: '',
      language: '',
      replies: {},
    },
    page: '<div id="app"></div>',
    files: {},
    run: (_, render) => render(),
  })

test('sends an empty page if rendering takes five seconds, or while fifty pages are still rendering', async () => {
  vi.useFakeTimers()
  let letEnd = () => {}
  const hanging = new Promise<undefined>((resolve) => (letEnd = () => resolve(undefined)))
  vi.mocked(renderPage).mockReturnValue(hanging)
  const answer = await buildAnswer()
  const statuses: number[] = []
  const visit = async () => statuses.push((await answer(new Request('https://orvia.example/en'))).status)

  for (let visitor = 0; visitor < 50; visitor++) void visit()
  await vi.advanceTimersByTimeAsync(4900)
  expect(statuses).toEqual([])
  await vi.advanceTimersByTimeAsync(100)
  expect(statuses).toEqual(Array(50).fill(503))

  // No time has to pass here: with `running` at 50, the answer comes at once.
  await visit()
  expect(statuses.at(-1), 'while fifty pages are still rendering').toBe(503)
  letEnd()
  // `running` goes down only 50 ms after a render ends, so these 100 ms free all places.
  await vi.advanceTimersByTimeAsync(100)
  await visit()
  expect(statuses.at(-1), 'after the back end has answered').toBe(200)
})

test.each([
  ['six seconds ago', '1767225594.000', 503],
  ['four seconds ago', '1767225596.000', 200],
  ['later than now, by a clock that is fast', '1767225660.000', 200],
  ['at an unknown time', undefined, 200],
])(
  'answers a request that reached the proxy %s, alone and right after another page',
  async (_, start, status) => {
    vi.useFakeTimers({ now: 1_767_225_600_000 })
    const answer = await buildAnswer()
    const headers = start ? { 'X-Request-Start': start } : undefined
    const visit = async () => (await answer(new Request('https://orvia.example/en', { headers }))).status
    // The first visit finds `running` at 0, so its header isn't read. The clock then stands still,
    // which keeps the count at 1 for the second visit. A start at 1767225594 is 6 seconds ago,
    // over the limit of 5.
    expect(await visit()).toBe(200)
    expect(await visit()).toBe(status)
  },
)
