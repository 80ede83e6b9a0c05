import { readFile } from 'node:fs/promises'
import { expect, test as base, type Locator, type Page } from '@playwright/test'
import { createServer, preview } from 'vite'
import type { Failure } from '../../backend/local/failures'

/** Each worker has a server of its own, so that journeys side by side don't share a back end. */
export const test = base.extend<{ freshData: void }, { origin: string; website: string }>({
  origin: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, use) => {
      const server = await preview({ logLevel: 'error', preview: { port: 0 } })
      await use(server.resolvedUrls!.local[0]!.replace(/\/$/, ''))
      await server.close()
    },
    { scope: 'worker' },
  ],
  /**
   * The address of the website, for `page.goto(`${website}/en`)`. It is on the same server as the app, under another
   * host name, which only browsers can resolve. Paths without it belong to the app.
   */
  website: [
    async ({ origin }, use) => use(origin.replace('localhost', 'pemix.localhost')),
    { scope: 'worker' },
  ],
  baseURL: async ({ origin }, use) => use(origin),
  /** Resets the back end's data before each test. */
  freshData: [
    async ({ request }, use) => {
      await request.post('/_local/reset')
      await use()
    },
    { auto: true },
  ],
})

/** Uses Vite's development server, for pages that only exist there. */
export const testOnDevServer = test.extend<object, { origin: string }>({
  origin: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, use, { parallelIndex }) => {
      const cacheDir = `node_modules/.vite/journeys-${parallelIndex}`
      const server = await createServer({ logLevel: 'error', cacheDir, server: { port: 0, hmr: false } })
      await server.listen()
      await use(server.resolvedUrls!.local[0]!.replace(/\/$/, ''))
      await server.close()
    },
    { scope: 'worker', timeout: 60_000 },
  ],
})

export { expect }

/**
 * Makes the next request to this path fail with status 500, or with 'silence' never get a reply. If the path ends with
 * "*", it only needs to match the beginning.
 */
export async function failNext(page: Page, path: string, how: Failure['how'] = 'error'): Promise<void> {
  await page.request.post('/_local/fail', { data: { path, how }, failOnStatusCode: true })
}

interface Account {
  case: string
  email: string
  password: string
}

/** Fills in the login form on the current page. `name` is the short name of a demo account, such as "client". */
export async function enterCredentials(page: Page, name: string, password?: string): Promise<void> {
  const { accounts }: { accounts: Account[] } = await (await page.request.get('/_local.json')).json()
  const account = accounts.find((candidate) => candidate.case === name)!
  await page.locator('[type=email][name=username]').fill(account.email)
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
  await page.getByRole('textbox', { name: 'Password' }).fill(password ?? account.password)
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
}

export async function logIn(page: Page, name: string, password?: string): Promise<void> {
  await page.goto('/en/login')
  await enterCredentials(page, name, password)
}

/** The codes in the mails and text messages so far, newest first. */
export async function sentCodes(page: Page): Promise<string[]> {
  const { outbox }: { outbox: { code: string }[] } = await (await page.request.get('/_local.json')).json()
  return outbox.map(({ code }) => code)
}

/** Chooses an entry of the open menu, and waits until the menu is gone, since it has a "Close" button, too. */
export async function chooseEntry(page: Page, name: string): Promise<void> {
  const entry = page.getByRole('menuitem', { name, exact: true })
  await entry.click()
  await expect(entry).toBeHidden()
}

/** Clicks the button, and returns the file that is downloaded. */
export async function download(page: Page, button: Locator) {
  const [file] = await Promise.all([page.waitForEvent('download'), button.click()])
  return { name: file.suggestedFilename(), bytes: await readFile(await file.path()) }
}

/** By how many pixels the page is wider than the screen. */
export const sidewaysOverflow = (page: Page) =>
  page.evaluate(() => document.documentElement.scrollWidth - innerWidth)
