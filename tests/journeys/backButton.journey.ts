import { findChromium } from '../../scripts/chromium.mjs'
import { enterCredentials, expect, test } from './support'

// In everybody's browser, the Back button returns to a page as it was left, instead of loading it again. Playwright
// switches this off, and the small headless Chromium can't do it.
test.use({
  launchOptions: {
    executablePath: findChromium(),
    ignoreDefaultArgs: ['--disable-back-forward-cache'],
  },
})

test('a client can go on writing at once when Back returns to her chat', async ({ page, website }) => {
  await page.goto(`${website}/en/login`)
  await enterCredentials(page, 'client')
  await page.waitForURL(`${website}/customer`)
  await page.goto(`${website}/customer/messages`)
  await page.getByRole('main').getByRole('button', { name: 'Andrei Munteanu' }).click()
  const box = page.getByRole('textbox', { name: 'Type a message' })
  await expect(box).toBeEnabled()

  await page.goto(`${website}/en/contact`)
  await page.goBack({ waitUntil: 'commit' })
  await expect(box).toBeEnabled()
  await box.fill('I am back')
  await page.getByRole('button', { name: 'Send', exact: true }).click()
  await expect(page.getByRole('log')).toContainText('I am back')
  // A page that Back has loaded again would have the type "back_forward", and the browser's reasons for not keeping it.
  const loads = () => performance.getEntriesByType('navigation').map((entry) => entry.toJSON())
  expect(await page.evaluate(loads)).toMatchObject([{ type: 'navigate', notRestoredReasons: null }])
})
