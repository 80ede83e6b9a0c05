import type { Page } from '@playwright/test'
import { fitsTheWidth, hasStoppedLoading, isAccessible, isNotBlank, saysWhatItIs } from './checks'
import { failAfterTheStart } from './failingBackEnd'
import { watchFaults } from './faults'
import { checkLargeText } from './largeText'
import { createWalker } from './walker'

interface Setting {
  origin: string
  isSignedIn: boolean
  backEndFails: boolean
}

/** Gives a function that opens an address in the page and tells all that is wrong with it. */
export async function createInspector(page: Page, { origin, isSignedIn, backEndFails }: Setting) {
  // The walker skips time. The clock comes first, so that its timers are watched too.
  await page.clock.install()
  const takeFaults = await watchFaults(page, origin)
  const walker = createWalker(page, origin)
  if (backEndFails) await failAfterTheStart(page, origin)
  const keepsLargeTextWhole = await checkLargeText(page)

  /** On a busy machine a screen may be drawn well after its last reply, so it gets some seconds to finish. */
  async function whatIsUnfinished(): Promise<string[]> {
    const deadline = Date.now() + 5000
    for (;;) {
      const findings = [...(await isNotBlank(page)), ...(await hasStoppedLoading(page))]
      if (!findings.length || Date.now() > deadline) return findings
      await walker.comeToRest()
    }
  }

  /** Axe takes a while, and misjudges what appears meanwhile: the calendar shows its events once it has measured them. */
  async function whatIsInaccessible(): Promise<string[]> {
    if (!(await isAccessible(page)).length) return []
    await walker.comeToRest()
    return isAccessible(page)
  }

  async function look(): Promise<string[]> {
    const findings = await whatIsUnfinished()
    // Else every route would pass as the login form.
    if (isSignedIn && !/\/(customer|provider)/.test(page.url())) findings.push(`ends at ${page.url()}`)
    if (!backEndFails)
      findings.push(
        ...(await fitsTheWidth(page)),
        ...(await saysWhatItIs(page)),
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

    // A fault may linger, or be told only once; a notice or a dialog would lie over the next screen. What the store
    // keeps hides nothing for long: while the back end fails it stays empty, and every screen has to ask.
    const leftovers = page.locator(backEndFails ? '.q-dialog' : '.q-dialog, .q-notification')
    if (findings.length || (await leftovers.count())) walker.startAfresh()
    return [...new Set(findings)]
  }
}
