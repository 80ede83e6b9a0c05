/*
 * Plays the phone around the app: it sends links, tapped notices and changes of the connection,
 * and checks which page is open afterwards. The events go to the local server and not to the page,
 * so they can also be sent while the app is closed. `receive` covers both cases, which lets the
 * same journeys run with an open and a closed app. The update tests change a setting on the
 * server, and put it back afterwards.
 */
import type { Page } from '@playwright/test'
import { enterCredentials, expect, logIn, test } from './support'

const link = { type: 'link', data: '/customer/appointments?from=a%20mail' }
const notice = {
  type: 'noticeTapped',
  data: { title: 'New message', additionalData: { tag: 'NEW_MESSAGE_RECEIVED', id: 2001 } },
}
/**
 * The query has to survive the redirect to the list. Its space may be written as `+` or as `%20`,
 * which mean the same there.
 */
const linked = /\/customer\/appointments\/list\?from=a(\+|%20)mail$/
const conversation = /\/customer\/messages\/chat-page\/2001$/
const home = /\/customer$/

const fire = (page: Page, event: object) => page.request.post('/_local/fire', { data: event })
const goOffline = (page: Page) => fire(page, { type: 'shellEvent', data: 'offline' })
const confirm = (page: Page) => page.getByRole('button', { name: 'OK', exact: true }).click()

/** Sends an event to the app. If the app is closed, the event starts it. */
async function receive(page: Page, app: 'open' | 'closed', event: object) {
  if (app === 'open') return fire(page, event)
  await goOffline(page)
  // Confirming the offline notice closes the app as long as the connection is missing and no text
  // has been typed.
  await confirm(page)
  await expect(page.getByText('The app is closed.')).toBeVisible()
  // Sent before the app is opened again, so the app has to pick up the waiting event when it
  // starts.
  await fire(page, event)
  await page.getByRole('link', { name: 'Open it again' }).click()
}

for (const app of ['open', 'closed'] as const) {
  test(`while the app is ${app}, a link and a push notification open their pages`, async ({ page }) => {
    await logIn(page, 'client')
    await expect(page).toHaveURL(home)
    await receive(page, app, link)
    await expect(page).toHaveURL(linked)
    await receive(page, app, notice)
    await expect(page).toHaveURL(conversation)
  })

  test(`while the app is ${app}, a link opens its page after the login, but a push notification doesn't`, async ({
    page,
  }) => {
    await page.goto('/')
    await expect(page.getByLabel('Email address')).toBeVisible()
    // Nobody is logged in yet, so the notice must leave the login form in place. It isn't kept for
    // later either: after the login, the page of the link opens.
    await receive(page, app, notice)
    await expect(page.getByLabel('Email address')).toBeVisible()
    await receive(page, app, link)
    // The target waits in the address of the login page until the credentials have been entered.
    await expect(page).toHaveURL(/deep_link_data/)
    await enterCredentials(page, 'client')
    await expect(page).toHaveURL(linked)
  })
}

// The first spelling puts the parameter into the path instead of the query. The second relies on
// URL parsing, which removes tab characters, so that `explicit\tAuth` can turn into
// `explicitAuth`.
for (const [spelling, path, queryString] of [
  ['in its path', '/customer/journal?explicitAuth=TOKEN', ''],
  ['in a name with a tab character', '/customer/journal', 'explicit\tAuth=TOKEN'],
]) {
  test(`a link with somebody else's session ${spelling} doesn't change the account`, async ({
    page,
    request,
  }) => {
    const headers = { Authorization: `Basic ${btoa('andrei@example.com:Calm-river-7')}` }
    const { SSOcookie: strangers } = await (await request.post('/Auth/login', { headers })).json()
    const record = JSON.stringify({ path, queryString }).replace('TOKEN', strangers)
    await page.goto(`/en/login?deep_link_data=${encodeURIComponent(record)}`)

    // Waiting starts before the login, so that the response with the account's details isn't
    // missed. The name in it must belong to the typed credentials, although the link carries the
    // token of another account.
    const details = page.waitForResponse('**/user/details/')
    await enterCredentials(page, 'client')
    expect((await (await details).json()).firstName).toBe('Maya')
    // The `$` makes sure that no parameter is left in the address.
    await expect(page).toHaveURL(/\/customer\/journal$/)
  })
}

test('a document is saved on the phone instead of opening in a window', async ({ page }) => {
  await logIn(page, 'client')
  await expect(page).toHaveURL(home)
  // The app replaces `window.open` shortly after it has shown its first page.
  await page.waitForFunction(() => !String(window.open).includes('native code'))
  const saved = page.waitForEvent('download')
  await page.evaluate(() => window.open('/rest/invoice/provToCust/booked', '_blank'))
  expect((await saved).suggestedFilename()).toBe('p2c booked.pdf')
  await expect(page).toHaveURL(home)
})

test('the offline notice doesn’t close the app if the connection is back or text has been typed', async ({
  page,
}) => {
  await page.goto('/')
  await expect(page.getByLabel('Email address')).toBeVisible()
  await goOffline(page)
  await expect(page.getByText('You are not connected to the internet.')).toBeVisible()
  await fire(page, { type: 'shellEvent', data: 'online' })
  // The same button closes the app in `receive`. Here the connection is back, so just the notice
  // disappears.
  await confirm(page)
  await expect(page.getByText('You are not connected to the internet.')).toBeHidden()

  await page.getByLabel('Email address').fill('maya@')
  await goOffline(page)
  await confirm(page)
  await expect(page.getByText('You are not connected to the internet.')).toBeHidden()
  // The rest is appended to what was typed before the notice. The full address proves that the
  // page was neither closed nor reloaded.
  await page.getByLabel('Email address').pressSequentially('example.com')
  await expect(page.getByLabel('Email address')).toHaveValue('maya@example.com')
})

test.describe('an outdated app', () => {
  // The body is a JSON string including its quotes, such as `"optional"`, but it is sent as plain
  // text.
  const offer = (page: Page, kind: string) =>
    page.request.post('/_local/update', {
      data: JSON.stringify(kind),
      headers: { 'Content-Type': 'text/plain' },
    })

  // The server keeps the offer after the page is gone, so without this step it would also reach
  // later tests.
  test.afterEach(async ({ page }) => void (await offer(page, 'none')))

  test('offers an update that is optional', async ({ page, context }) => {
    await offer(page, 'optional')
    await page.goto('/')
    // The store opens as another page of the same context. The wait starts before the click, and
    // the app's own page can still be checked afterwards.
    const store = context.waitForEvent('page')
    await page.getByRole('button', { name: 'Update now' }).click()
    await expect(await store).toHaveURL(/ro\.pemix\.app/)
    await expect(page.getByLabel('Email address')).toBeVisible()
  })

  test('closes if the update is mandatory', async ({ page, context }) => {
    await offer(page, 'mandatory')
    await page.goto('/')
    await expect(page.getByText(/older version that is not supported/)).toBeVisible()
    const store = context.waitForEvent('page')
    await confirm(page)
    await expect(await store).toHaveURL(/ro\.pemix\.app/)
    await expect(page.getByText('The app is closed.')).toBeVisible()
  })
})
