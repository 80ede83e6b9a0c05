import type { Page } from '@playwright/test'
import { logIn, test as base } from './support'

/** The other party has a browser of its own. */
export const test = base.extend<{ other: Page }>({
  other: async ({ browser }, use) => {
    const context = await browser.newContext()
    await use(await context.newPage())
    await context.close()
  },
})

/** Logs in and opens the path; resolves once the page hears the back end. */
export async function arrive(page: Page, account: string, path: string): Promise<void> {
  await logIn(page, account)
  await page.waitForURL(/\/(customer|provider)$/)
  await page.goto('about:blank')
  const pong = page
    .waitForEvent('websocket', (socket) => socket.url().includes('pemixMsgWebSocket'))
    .then((socket) => socket.waitForEvent('framereceived'))
  await page.goto(path)
  await pong
}
