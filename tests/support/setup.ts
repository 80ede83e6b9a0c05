// This file runs before every file with unit tests.
import { afterAll, vi } from 'vitest'

// Timers may still be running when a test file ends, for example a notice's. They would fail, because the file's page
// is gone by then, so they are cleared.
const timers: NodeJS.Timeout[] = []
globalThis.setTimeout = new Proxy(setTimeout, {
  apply(start, _, args: Parameters<typeof setTimeout>) {
    const timer = start(...args)
    timers.push(timer)
    return timer
  },
})
afterAll(() => timers.forEach(clearTimeout))

// By default, `vi.waitFor` gives up after one second. On a busy machine, importing a page for the first time takes
// longer.
const { waitFor } = vi
vi.waitFor = (callback, options = 15_000) => waitFor(callback, options)
