// Runs before every unit test file.
import { afterAll, afterEach, vi } from 'vitest'

// Timers that are still running when a test file ends would fail, because the test's page no longer exists.
const timers: NodeJS.Timeout[] = []
globalThis.setTimeout = new Proxy(setTimeout, {
  apply(start, _, args: Parameters<typeof setTimeout>) {
    const timer = start(...args)
    timers.push(timer)
    return timer
  },
})
afterAll(() => timers.forEach(clearTimeout))

afterEach(() => void vi.useRealTimers())

// By default, these give up after one second. On a busy machine, importing a page for the first time takes longer.
const { waitFor, waitUntil } = vi
vi.waitFor = (callback, options = 15_000) => waitFor(callback, options)
vi.waitUntil = (callback, options = 15_000) => waitUntil(callback, options)
