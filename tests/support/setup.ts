// Runs before every unit test file.
import { afterAll, vi } from 'vitest'

// A timer that a screen leaves behind, such as a notice's, would wake when the file's page is gone.
const timers: NodeJS.Timeout[] = []
globalThis.setTimeout = new Proxy(setTimeout, {
  apply(start, _, args: Parameters<typeof setTimeout>) {
    const timer = start(...args)
    timers.push(timer)
    return timer
  },
})
afterAll(() => timers.forEach(clearTimeout))

// A second, as it would wait by itself, is too short for a busy machine that fetches a screen for the first time.
const { waitFor } = vi
vi.waitFor = (callback, options = 15_000) => waitFor(callback, options)
