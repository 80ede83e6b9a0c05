import { expect, test, vi } from 'vitest'
import { createAnswer } from './answer'
import { drawPage } from './drawPage'

vi.mock('./drawPage')

test('a page whose back end hangs is left to the browser after five seconds, and still counts as in hand', async () => {
  vi.useFakeTimers()
  let letEnd = () => {}
  const hanging = new Promise<undefined>((resolve) => (letEnd = () => resolve(undefined)))
  vi.mocked(drawPage).mockReturnValue(hanging)
  const answer = await createAnswer({
    variables: {
      protocol: 'https://',
      appHost: 'orvia.example',
      locationPath: '',
      language: '',
      replies: {},
    },
    page: '<div id="app"></div>',
    files: {},
    run: (_, draw) => draw(),
  })
  const statuses: number[] = []
  const visit = async () => statuses.push((await answer(new Request('https://orvia.example/en'))).status)

  for (let visitor = 0; visitor < 50; visitor++) void visit()
  await vi.advanceTimersByTimeAsync(4900)
  expect(statuses).toEqual([])
  await vi.advanceTimersByTimeAsync(100)
  expect(statuses).toEqual(Array(50).fill(503))

  await visit()
  expect(statuses.at(-1), 'while the fifty are still being drawn').toBe(503)
  letEnd()
  await hanging
  await visit()
  expect(statuses.at(-1), 'after the back end has answered').toBe(200)
})
