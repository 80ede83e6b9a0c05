// `node scripts/takePicture.mjs` creates the README's picture, with screenshots of four screens of the built app.
import { chromium } from '@playwright/test'
import { preview } from 'vite'
import { findChromium } from './chromium.mjs'

const screens = [
  '/customer',
  '/customer/help-store-search',
  '/customer/a/ilinca-dobrescu',
  '/customer/journal',
]
const phone = { width: 390, height: 844 }

/**
 * Port 0 makes the system pick a free port, so the address is only known from `resolvedUrls` once
 * the server runs.
 */
const server = await preview({ logLevel: 'error', preview: { port: 0 } })
const baseURL = new URL(server.resolvedUrls.local[0]).origin
const browser = await chromium.launch({ executablePath: findChromium({ install: true }) })
const context = await browser.newContext({
  baseURL,
  viewport: phone,
  locale: 'en-GB',
  reducedMotion: 'reduce',
})
const page = await context.newPage()
const { accounts } = await (await page.request.get('/_local.json')).json()
const { email, password } = accounts.find((account) => account.case === 'client')
await page.goto('/en/login')
await page.locator('[type=email]').fill(email)
await page.keyboard.press('Enter')
await page.getByRole('textbox', { name: 'Password' }).fill(password)
await page.keyboard.press('Enter')
// The login must finish before the loop below opens its first screen, as a `goto` could break it
// off.
await page.waitForURL('**/customer')

const pictures = []
for (const screen of screens) {
  await page.goto(screen, { waitUntil: 'networkidle' })
  const picture = await page.screenshot()
  // As data URLs, the pictures are part of the markup, so the page set below needs no image files.
  pictures.push(`<img src="data:image/png;base64,${picture.toString('base64')}">`)
}
// The width fits the style sheet below: four pictures of 210, three gaps of 24 and two margins of
// 24 make 960. Each picture is about 454 high, which leaves room in 520.
await page.setViewportSize({ width: 960, height: 520 })
await page.setContent(`${pictures.join('')}<style>
  body { display: flex; gap: 24px; margin: 24px; background: #e6f0f8 }
  img { width: 210px; border-radius: 16px; box-shadow: 0 4px 16px #0003 }
</style>`)
await page.screenshot({ path: 'docs/screens.jpg', type: 'jpeg', quality: 80 })
await browser.close()
await server.close()
