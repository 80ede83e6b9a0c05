import { expect, type Page, type Request } from '@playwright/test'
import type { AppRoot } from './addresses'

const patience = { timeout: 20_000, intervals: [10] }

const areaOf = (address: string) => /\/(customer|provider)[^/?#]*/.exec(address)?.[0]

/**
 * Opens one route after another in the same page. It uses the app's router, since a page load for each route would take
 * five times as long. Between two routes, it opens an empty one.
 */
export function createWalker(page: Page, origin: string) {
  const open = new Set<Request>()
  let requestCount = 0
  let mustLoad = true

  page.on('request', (request) => {
    requestCount += 1
    open.add(request)
  })
  page.on('requestfinished', (request) => open.delete(request))
  page.on('requestfailed', (request) => open.delete(request))
  // When a page is left, the browser may never report the end of its requests, so they are forgotten.
  page.on('domcontentloaded', () => open.clear())

  const isInTheApp = () => page.url().startsWith(origin)

  /** Waits until no request is running, and none is sent when the clock skips two seconds. */
  const waitUntilIdle = () =>
    expect(async () => {
      if (!isInTheApp()) return
      const countBefore = requestCount
      if (open.size) throw new Error(`waits for ${[...open].map((request) => request.url())}`)
      await page.clock.fastForward(2000)
      if (!(await page.evaluate(isRendered))) throw new Error('the app doesn’t start')
      if (requestCount > countBefore) throw new Error('never stops sending requests')
    }).toPass(patience)

  return {
    isInTheApp,
    waitUntilIdle,

    async enter(address: string): Promise<void> {
      // The app also uses a page load to switch between the areas of clients and specialists.
      const isOtherArea = areaOf(address) && areaOf(address) !== areaOf(page.url())
      if (mustLoad || isOtherArea || !isInTheApp()) await page.goto(origin + address, { waitUntil: 'commit' })
      else await page.evaluate(push, address).catch(unlessPageWasLeft)
      mustLoad = false
      await waitUntilIdle()
    },

    /**
     * Opens an empty route. This removes the current page's components, so their errors aren't blamed on the next
     * route.
     */
    async leave(): Promise<void> {
      if (!isInTheApp()) return
      await page.evaluate(push, `${areaOf(page.url()) ?? ''}/-/empty`)
      await waitUntilIdle()
    },

    /** Makes the next route start with a page load. */
    startAfresh: () => void (mustLoad = true),
  }
}

function unlessPageWasLeft(error: Error): void {
  if (!error.message.includes('Execution context was destroyed')) throw error
}

/** Runs in the page. Opens an address with the app's router. */
async function push(address: string): Promise<void> {
  const router = document.querySelector<AppRoot>('#app')!.__vue_app__!.config.globalProperties.$router
  if (address.endsWith('/-/empty'))
    router.addRoute({ name: 'empty', path: address, component: { render: () => null } })
  // The router logs the error itself, so it is reported all the same.
  await router.push(address).catch(() => {})
}

/**
 * Runs in the page. Waits for the next frame with an observer, because the fake clock also controls
 * `requestAnimationFrame`.
 */
async function isRendered(): Promise<boolean> {
  await new Promise((resolve) => {
    const observer = new IntersectionObserver(() => resolve(observer.disconnect()))
    observer.observe(document.body)
  })
  return !!document.querySelector<AppRoot>('#app')?.__vue_app__
}
