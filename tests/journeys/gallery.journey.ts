/*
 * Opens the entries of the component gallery and checks them for layout, accessibility, forced
 * colors, markup and time zones. The width tests walk through the entries by the links in the
 * navigation and gather what they find in one list, while the other tests go straight to an entry
 * by its hash. The helpers at the top inspect whichever entry is on the stage, so an entry has to
 * be rendered before they are called.
 */
import type { Page } from '@playwright/test'
import { expect, sidewaysOverflow, testOnDevServer as test } from './support'

// The tests in this file run one after another, so that they share one development server.
test.describe.configure({ mode: 'default' })

/** Returns the role of each focusable element that has no name for screen readers. */
async function unnamedControls(page: Page): Promise<string[]> {
  // The full accessibility tree comes from the Chrome DevTools Protocol, so this helper works only
  // in Chromium.
  const session = await page.context().newCDPSession(page)
  const { nodes } = await session.send('Accessibility.getFullAXTree')
  return nodes
    .filter(({ ignored, properties }) => !ignored && properties?.some(({ name }) => name === 'focusable'))
    .filter(({ role, name }) => !['RootWebArea', 'generic'].includes(role?.value) && !name?.value)
    .map(({ role }) => String(role?.value))
}

/**
 * Returns the focusable elements that don't show an outline when they have the focus. Input fields are left out,
 * because they show the focus with their border.
 */
const hiddenFocus = (page: Page) =>
  page.locator('.gallery__stage').evaluate((stage) =>
    [...stage.querySelectorAll<HTMLElement>('a, button, summary, [tabindex]')]
      .filter((element) => element.tabIndex >= 0 && element.checkVisibility() && !element.closest('.q-field'))
      .filter((element) => {
        // The style is read right after the focus is set, while this element still has it. As a
        // side effect, the focus ends up on the last element tested.
        element.focus()
        return getComputedStyle(element).outlineStyle === 'none'
      })
      .map((element) => element.outerHTML.slice(0, 80)),
  )

for (const [width, height] of [
  [390, 844],
  [1440, 900],
] as const) {
  test(`at ${width} px, every control fits the screen, has a name and shows its focus`, async ({ page }) => {
    // Faults are collected instead of asserted one by one, so that a single run reports the faults
    // of all entries. Uncaught errors of the page land in the same list.
    const faults: string[] = []
    page.on('pageerror', ({ message }) => faults.push(message))
    await page.setViewportSize({ width, height })
    await page.goto('/gallery')
    const entries = page.locator('nav a')
    // `evaluateAll` doesn't wait for elements, so the test first waits until at least 21 links
    // exist.
    await expect(entries.nth(20)).toBeAttached()
    const names = await entries.evaluateAll((links) => links.map((link) => link.textContent!.trim()))

    for (const name of names) {
      // The pattern matches the whole text, because a plain string would also match longer names
      // that contain it. The click is made inside the page, so it works even if the link is out of
      // view at this width.
      await page
        .locator('nav a', { hasText: new RegExp(`^\\s*${name}\\s*$`) })
        .evaluate((link) => (link as HTMLElement).click())
      // Without this wait, the checks could still measure the previous entry.
      await expect(page.locator('h1').first()).toHaveText(name)
      await expect(page.locator('.gallery__stage > *').first()).toBeAttached()

      const overflow = await sidewaysOverflow(page)
      if (overflow > 0) faults.push(`${name} is ${overflow} px too wide`)
      for (const role of await unnamedControls(page)) faults.push(`${name} has a ${role} without a name`)
      for (const element of await hiddenFocus(page)) faults.push(`${name} hides the focus of ${element}`)
    }
    expect(faults).toEqual([])
  })
}

test('in forced-colors mode, chosen options still look different from others', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active' })
  for (const [example, control] of [
    ['Fields', '[role=checkbox]'],
    ['ChipGroup', '[aria-pressed]'],
  ]) {
    await page.goto(`/gallery#${example}`)
    const choice = page.locator(`.gallery__stage ${control}`).first()
    // Each call clicks first and then takes the picture, so two calls show the option in both
    // states, whichever it started in.
    const look = async () => {
      await choice.click()
      return (await choice.screenshot({ animations: 'disabled' })).toString('base64')
    }
    expect(await look(), example).not.toBe(await look())
  }
})

test('`RichText` removes scripts from markup', async ({ page }) => {
  await page.goto('/gallery#RichText')
  // `innerHTML` is read only once, so the markup has to be rendered before.
  await expect(page.locator('.rich-text b')).toHaveText('outside')
  expect(await page.locator('.rich-text').innerHTML()).not.toContain('alert')
})

test('in every time zone, the fields for dates and times show what the user picked', async ({
  browser,
  baseURL,
}) => {
  const choose = async (timezoneId: string) => {
    // A page made by `browser.newPage` has its own context, which doesn't take over the test's
    // options. So the base URL is passed on together with the time zone.
    const page = await browser.newPage({ timezoneId, baseURL })
    // The dates below are close to the start of daylight saving time, which is 8 March in America and 29 March in
    // Europe.
    await page.clock.setFixedTime('2026-03-20T12:00Z')
    const pick = async (field: string, ...choices: string[]) => {
      await page.getByLabel(field).first().click()
      for (const choice of choices) {
        // A choice is either a number on the clock or a button such as "OK". The pattern is
        // anchored so that "1" doesn't also match "10" or "21".
        await page
          .locator('.q-time__clock-position', { hasText: new RegExp(`^${choice}$`) })
          .or(page.getByRole('button', { name: choice, exact: true }))
          .click()
      }
      // The popup has to be gone before the next field is clicked.
      await expect(page.locator('.q-date, .q-time')).toHaveCount(0)
      return page.getByLabel(field).first().inputValue()
    }

    await page.goto('/gallery#QPemixDatepicker')
    const shown = [await pick('From', '29 March 2026'), await pick('Since which year?', '1990')]
    await page.goto('/gallery#QPemixDatetime')
    shown.push(await pick('Day', '29 March 2026'), await pick('Hour', '14', '45', 'OK'))
    await page.goto('/gallery#QPemixAppDuration')
    shown.push(await pick('Duration', '1', '45', 'OK'))
    await page.close()
    return shown
  }

  // The zones lie on both sides of UTC. Midnight UTC on 29 March is still 28 March in Los Angeles,
  // and midnight in Bucharest on that day is still 28 March in UTC, so a mix-up of local time and
  // UTC would show the wrong day.
  for (const zone of ['Europe/Bucharest', 'Europe/London', 'America/Los_Angeles'])
    expect(await choose(zone), zone).toEqual(['29/03/2026', '1990', '29/03/2026', '14:45', '01:45'])
})
