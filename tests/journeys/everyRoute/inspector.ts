import type { Page } from '@playwright/test'
import { fitsTheWidth, hasStoppedLoading, isAccessible, isNotBlank, hasHeading } from './checks'
import { failAfterTheStart } from './failingBackEnd'
import { watchFaults } from './faults'
import { checkLargeText } from './largeText'
import { createWalker } from './walker'

interface Setting {
  origin: string
  isSignedIn: boolean
  backEndFails: boolean
}

/** Returns a function that opens an address in the page and lists all problems found there. */
export async function createInspector(page: Page, { origin, isSignedIn, backEndFails }: Setting) {
  // `createWalker` needs a fake clock to skip time. It is installed first, so that errors in its timers are reported.
  await page.clock.install()
  const takeFaults = await watchFaults(page, origin)
  const walker = createWalker(page, origin)
  if (backEndFails) await failAfterTheStart(page, origin)
  const keepsLargeTextWhole = await checkLargeText(page)

  /** On a busy machine, a page may be rendered long after its last reply. So it gets up to five seconds to finish. */
  async function whatIsUnfinished(): Promise<string[]> {
    const deadline = Date.now() + 5000
    for (;;) {
      const findings = [...(await isNotBlank(page)), ...(await hasStoppedLoading(page))]
      if (!findings.length || Date.now() > deadline) return findings
      await walker.waitUntilIdle()
    }
  }

  /**
   * If the page changes while axe is running, axe reports false problems. So a page only fails if a second run finds
   * problems, too.
   */
  async function whatIsInaccessible(): Promise<string[]> {
    if (!(await isAccessible(page)).length) return []
    await walker.waitUntilIdle()
    return isAccessible(page)
  }

  async function look(): Promise<string[]> {
    const findings = await whatIsUnfinished()
    // If the session were lost, every route would show the login form and pass all checks.
    if (isSignedIn && !/\/(customer|provider)/.test(page.url())) findings.push(`ends at ${page.url()}`)
    if (!backEndFails)
      findings.push(
        ...(await fitsTheWidth(page)),
        ...(await hasHeading(page)),
        ...(isSignedIn ? await keepsLargeTextWhole(page) : []),
        ...(await whatIsInaccessible()),
      )
    return findings
  }

  return async function inspect(address: string): Promise<string[]> {
    const findings: string[] = []
    try {
      await walker.enter(address)
      if (walker.isInTheApp()) findings.push(...(await look()))
      await walker.leave()
    } catch (error) {
      findings.push((error as Error).message.split('\n')[0]!)
    }
    findings.push(...(await takeFaults()))

    // The next route gets a new page load if something is left over from this one: a fault could show up again there,
    // and an open dialog or notice would cover it. While the back end fails, every page shows notices, so these don't
    // count.
    const leftovers = page.locator(backEndFails ? '.q-dialog' : '.q-dialog, .q-notification')
    if (findings.length || (await leftovers.count())) walker.startAfresh()
    return [...new Set(findings)]
  }
}
