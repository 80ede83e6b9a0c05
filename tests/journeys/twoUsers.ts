import type { Page } from '@playwright/test'
import { logIn, test as base } from './support'

/** `other` is a page in a separate browser session, for a second user. */
export const test = base.extend<{ other: Page }>({
  other: async ({ browser }, use) => {
    const context = await browser.newContext()
    await use(await context.newPage())
    await context.close()
  },
})

/** Logs in and opens the path. Resolves once the page's WebSocket is connected, so that it doesn't miss any message. */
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
