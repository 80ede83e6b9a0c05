import AxeBuilder from '@axe-core/playwright'
import type { Page } from '@playwright/test'

/** Checks a page that has finished loading, and returns a list of problems. */
export type Check = (page: Page) => Promise<string[]>

export const fitsTheWidth: Check = (page) =>
  page.evaluate(() => {
    const root = document.documentElement
    const findings = ['100%', '200%'].flatMap((textSize) => {
      root.style.fontSize = textSize
      const overflow = root.scrollWidth - innerWidth
      return overflow > 0 ? [`scrolls sideways by ${overflow} px at a text size of ${textSize}`] : []
    })
    root.style.removeProperty('font-size')
    return findings
  })

const wcag22AA = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa']

/** Landing pages look like the emails that link to them. The rules that this design breaks aren't checked there. */
const landingPage = '.bee-page-container'
const brokenByDesign = ['color-contrast', 'aria-allowed-attr']

export const isAccessible: Check = async (page) => {
  // Two things save time: axe is only loaded once per page, and the legacy mode doesn't open a second page for frames.
  const axeSource = (await page.evaluate(() => 'axe' in window)) ? ';' : undefined
  const axe = new AxeBuilder({ page, axeSource }).setLegacyMode().options({ resultTypes: ['violations'] })
  if (await page.locator(landingPage).count()) axe.disableRules(brokenByDesign)
  const { violations } = await axe.withTags(wcag22AA).analyze()
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(
      ({ target, failureSummary }) => `axe, ${id} at ${target}: ${failureSummary?.replace(/\s+/g, ' ')}`,
    ),
  )
}

/** The main part of the page must contain text. The header, the menu and notices don't count. */
export const isNotBlank: Check = async (page) => {
  const text = await page.evaluate(
    () => (document.querySelector('main') ?? document.getElementById('app'))?.innerText,
  )
  return text?.trim() ? [] : ['is blank']
}

/**
 * The app focuses the heading of a new page, so that screen readers read it. Pages without a heading must set the focus
 * themselves.
 */
export const hasHeading: Check = (page) =>
  page.evaluate(() =>
    document.querySelector('#app :is(h1, [aria-level="1"])') || document.activeElement !== document.body
      ? []
      : ['has no heading'],
  )

const signsOfLoading = [
  '.q-spinner',
  '.q-skeleton',
  '.q-loading-bar[role="progressbar"]',
  '.q-linear-progress__model--indeterminate',
  '.q-circular-progress--indeterminate',
  '[aria-busy="true"]',
]

export const hasStoppedLoading: Check = (page) =>
  page.evaluate(
    (signs) =>
      signs
        .filter((sign) => [...document.querySelectorAll(sign)].some((element) => element.checkVisibility()))
        .map((sign) => `still shows ${sign}`),
    signsOfLoading,
  )
