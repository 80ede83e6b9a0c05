// @vitest-environment node
import { expect, test, vi } from 'vitest'
import type { SsrVariables } from '@/core/ssrVariables'
import { createAnswer } from './answer'
import { createSite } from './index'

// `createSite` hands `run` to `createAnswer`, so the mock only has to record its arguments.
vi.mock('./answer', () => ({ createAnswer: vi.fn() }))

test('the time limit of a request doesn’t keep its page in memory', async () => {
  await createSite({ page: '', files: {}, address: 'https://orvia.example' })
  const { run } = vi.mocked(createAnswer).mock.lastCall![0]
  const page: SsrVariables = { protocol: '', appHost: '', locationPath: '', language: '', replies: {} }

  const held: unknown[] = []
  await run(page, async () => {
    const limit = AbortSignal.timeout(1)
    await new Promise((resolve) => {
      limit.addEventListener('abort', () => resolve(held.push(globalThis.ssrVariables)))
    })
    held.push(globalThis.ssrVariables)
    return new Response()
  })
  // The abort listener runs in the context in which the timer was started, outside of the page, so
  // it gets the site's variables. After the `await`, the work is back in its own context and sees
  // `page` again.
  expect(held.map((variables) => variables === page)).toEqual([false, true])
})
