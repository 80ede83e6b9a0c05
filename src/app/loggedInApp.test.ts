/*
 * Runs the start-up code of the signed-in app with its phone parts stubbed, and checks when it
 * offers a survey.
 */
import { createApp } from 'vue'
import type { Router } from 'vue-router'
import { expect, it, vi } from 'vitest'
import { checkNps } from '@/features/survey'
import loggedInApp from './loggedInApp'

// The module's other exports stay real for the code that imports them. Only `checkNps` is
// replaced.
vi.mock('@/features/survey', async (load) => ({ ...(await load<object>()), checkNps: vi.fn() }))
vi.mock('./connectPhone', () => ({ connectPhone: vi.fn() }))
vi.mock('./device/backButton', () => ({ installBackButton: vi.fn() }))
vi.mock('./device/downloads', () => ({ installDownloadOpener: vi.fn() }))

it.each([
  ['offers a waiting survey at the start', {}, 1],
  ["offers no survey over a test's result", { slug: 'mood', result: 'secret' }, 0],
])('%s', (_, params, offers) => {
  // Both cases share the mock, so the calls of the first must not count in the second.
  vi.mocked(checkNps).mockClear()
  loggedInApp.run(createApp({}), { currentRoute: { value: { params } } } as unknown as Router)
  expect(checkNps).toHaveBeenCalledTimes(offers)
})
