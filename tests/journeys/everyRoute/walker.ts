import { expect, type Page, type Request } from '@playwright/test'
import type { AppRoot } from './addresses'

const patience = { timeout: 20_000, intervals: [10] }

const areaOf = (address: string) => /\/(customer|provider)[^/?#]*/.exec(address)?.[0]

/**
 * Leads a page from route to route. Loading it for each would take five times as long, so the router does the walking,
 * over an empty route between every two.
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
  // The requests of a page that was left may never be heard of again.
  page.on('domcontentloaded', () => open.clear())

  const isInTheApp = () => page.url().startsWith(origin)

  /** At rest, no request is open, and none follows when the next seconds are skipped. */
  const comeToRest = () =>
    expect(async () => {
      if (!isInTheApp()) return
      const countBefore = requestCount
      if (open.size) throw new Error(`waits for ${[...open].map((request) => request.url())}`)
      await page.clock.fastForward(2000)
      if (!(await page.evaluate(isDrawn))) throw new Error('the app doesn’t start')
      if (requestCount > countBefore) throw new Error('never stops sending requests')
    }).toPass(patience)

  return {
    isInTheApp,
    comeToRest,

    async enter(address: string): Promise<void> {
      // The app itself loads the page anew to change the area.
      const isOtherArea = areaOf(address) && areaOf(address) !== areaOf(page.url())
      if (mustLoad || isOtherArea || !isInTheApp()) await page.goto(origin + address, { waitUntil: 'commit' })
      else await page.evaluate(push, address).catch(unlessPageWasLeft)
      mustLoad = false
      await comeToRest()
    },

    /** Takes the screen down, so that the next is built from nothing and isn't blamed for this one's end. */
    async leave(): Promise<void> {
      if (!isInTheApp()) return
      await page.evaluate(push, `${areaOf(page.url()) ?? ''}/-/empty`)
      await comeToRest()
    },

    /** The next route gets a page that has seen nothing. */
    startAfresh: () => void (mustLoad = true),
  }
}

function unlessPageWasLeft(error: Error): void {
  if (!error.message.includes('Execution context was destroyed')) throw error
}

/** Runs in the page. */
async function push(address: string): Promise<void> {
  const router = document.querySelector<AppRoot>('#app')!.__vue_app__!.config.globalProperties.$router
  if (address.endsWith('/-/empty'))
    router.addRoute({ name: 'empty', path: address, component: { render: () => null } })
  // The router logs its failures itself.
  await router.push(address).catch(() => {})
}

/** Runs in the page. An observer waits for a real frame, whatever the page's clock says. */
async function isDrawn(): Promise<boolean> {
  await new Promise((resolve) => {
    const observer = new IntersectionObserver(() => resolve(observer.disconnect()))
    observer.observe(document.body)
  })
  return !!document.querySelector<AppRoot>('#app')?.__vue_app__
}
