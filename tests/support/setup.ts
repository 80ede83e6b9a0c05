// Runs before every unit test file.
import { afterAll } from 'vitest'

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
