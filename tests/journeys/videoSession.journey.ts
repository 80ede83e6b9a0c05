/*
 * Plays video sessions between real browser pages, from joining to the end by agreement, by time
 * or by a lost connection. Participants come from the `person` fixture with a browser session of
 * their own, and `arrange` creates the video session on the local back end, which must happen
 * before anyone joins it. From then on, the tests act on one page and check the effect on the
 * other, or have the back end cause an event such as `timeUp` or `drop`.
 */
import type { Page } from '@playwright/test'
import { expect, sentCodes } from './support'
import { arrange, devicesOf, expectToHear, expectToSee, partnerPicture, press, test } from './video/support'

// A trace would film every frame of the calls.
test.use({ trace: 'off' })
test.describe.configure({ timeout: 120_000 })

const list = /\/appointments\/list/
const networkProblem = 'Reason: Network problems detected'

/**
 * Assumes one such appointment in the list, since Playwright refuses to click when a locator finds
 * several.
 */
const row = (page: Page) => page.getByRole('article').filter({ hasText: 'Video session' })

async function joinFromList(page: Page, area: 'customer' | 'provider') {
  await page.goto(`/${area}/appointments/list`)
  await row(page).getByRole('button', { name: 'Join' }).click()
  await expect(page.getByRole('button', { name: 'End' })).toBeVisible()
}

/** Joins a session with a link, and waits until the page sends sound and picture. Nobody else needs to be there. */
async function joinByLink(page: Page, id: string) {
  // Listens before the page loads, since the message could otherwise be missed. The text must be
  // exactly what the page logs.
  const published = page.waitForEvent('console', (message) => message.text() === 'Publishing')
  await page.goto(`/customer-videoconference?idApp=${id}`)
  await published
}

test('a client and a specialist see and hear each other, and agree to end the session', async ({
  person,
}) => {
  const [client, specialist] = await Promise.all([person('client'), person('specialist')])
  await arrange(client, 'video/session')
  await joinFromList(client, 'customer')
  await joinFromList(specialist, 'provider')
  // Four waits at once: sound and picture, in both directions.
  await Promise.all([client, specialist].flatMap((page) => [expectToSee(page), expectToHear(page)]))
  await expect(client.getByRole('heading', { name: 'Andrei Munteanu' })).toBeVisible()

  await press(client, 'Microphone')
  await expect(specialist.getByText('Your partner disabled his microphone.')).toBeVisible()
  await press(client, 'Camera')
  await expect(specialist.getByText('Your partner disabled his camera.')).toBeVisible()
  await expect(partnerPicture(specialist)).toHaveCount(0)
  // A track that is switched off is kept but disabled, so it is 'off' here and 'released' only
  // after the session has ended.
  expect(await devicesOf(client)).toEqual(['off', 'off'])
  await press(client, 'Camera')
  await expectToSee(specialist)

  for (const answer of ['No', 'Yes']) {
    await press(specialist, 'End')
    await press(specialist, 'Yes')
    // The notice of the first round may still be on the screen in the second, so `last()` keeps
    // the locator to one element.
    await expect(specialist.getByText("Waiting for the client's answer").last()).toBeVisible()
    await press(client, answer)
    // 'No' keeps the session open, which lets the second round press "End" again.
    if (answer === 'No')
      await expect(specialist.getByText('Your customer declined the close request.')).toBeVisible()
  }

  await expect(client.getByRole('dialog', { name: 'Add review' })).toBeVisible()
  await expect(specialist.getByRole('slider').first()).toBeVisible()
  // Read only after both closing screens have appeared, because `devicesOf` looks once and doesn't
  // retry.
  for (const page of [client, specialist]) expect(await devicesOf(page)).toEqual(['released', 'released'])
  await press(specialist, 'Save')
  await press(client, 'Close')
  // Waiting for the second question keeps the next "Close" from hitting the review dialog again.
  await expect(client.getByText('How likely are you to recommend Orvia')).toBeVisible()
  await press(client, 'Close')
  for (const page of [client, specialist]) {
    await expect(row(page)).toContainText(/closed/i)
    await expect(row(page)).toBeInViewport()
  }
})

test('a client leaves and returns, also without a camera, and the session ends at its end time', async ({
  person,
}) => {
  const [client, specialist] = await Promise.all([person('client'), person('specialist')])
  await arrange(client, 'video/session')
  await joinFromList(specialist, 'provider')
  await joinFromList(client, 'customer')
  await expectToSee(specialist)

  await press(client, 'Back')
  await expect(specialist.getByText('Customer has disconnected!')).toBeVisible()
  await expect(partnerPicture(specialist)).toHaveCount(0)
  await row(client).getByRole('button', { name: 'Join' }).click()
  await Promise.all([expectToSee(specialist), expectToSee(client)])

  // The client joins in a second window, which replaces the first one.
  const secondWindow = await person('client', ['microphone'])
  // This is a new browser session for the same account, without permission for the camera. From
  // here on, `secondWindow` takes the client's part.
  await joinFromList(secondWindow, 'customer')
  await expect(client.getByText('disconnected by logging in to a different browser')).toBeVisible()
  await expect(specialist.getByText('The partner denied access to the video camera')).toBeVisible()
  await expectToHear(specialist)
  await expect(partnerPicture(specialist)).toHaveCount(0)

  // The back end brings about the end here; nobody presses "End".
  await arrange(specialist, 'video/happen', { what: 'timeUp' })
  await expect(secondWindow.getByText('Add review').first()).toBeVisible()
  await expect(specialist.getByRole('slider').first()).toBeVisible()
})

test('a client who denies access to the microphone is shown a help article, and then the list of appointments', async ({
  person,
}) => {
  const client = await person('client', ['camera'])
  // The reply of `arrange` is the session's id, so it can go straight into the address.
  await client.goto(`/customer-videoconference?idApp=${await arrange(client, 'video/session')}`)
  await press(client, 'HelpCenter')
  await expect(client.frameLocator('iframe').getByRole('heading')).toHaveText('Camera and microphone')
  await expect(client.getByText(/article\/35880970$/)).toBeVisible()
  await press(client, 'Close')
  await expect(client).toHaveURL(list)
})

test('a moment offline only reconnects, while missing heartbeats or a closed socket end the session with a reason', async ({
  person,
}) => {
  const client = await person('client')
  const id = await arrange(client, 'video/session')
  // Must come before the page sets its timers, so that `runFor` can fire them without 42 seconds
  // of real waiting.
  await client.clock.install()
  await joinByLink(client, id)

  // Only the event is sent; the connection itself stays up, so no dialog may announce an end.
  await client.evaluate(() => window.dispatchEvent(new Event('offline')))
  await expect(client.getByText('We are trying to automatically reconnect')).toBeVisible()
  await expect(client.getByRole('dialog')).toHaveCount(0)

  await arrange(client, 'video/happen', { what: 'silence' })
  await client.clock.runFor(42_000)
  await expect(client.getByText(networkProblem)).toBeVisible()
  expect(await devicesOf(client)).toEqual(['released', 'released'])

  await joinByLink(client, id)
  await arrange(client, 'video/happen', { what: 'drop' })
  await expect(client.getByText(networkProblem)).toBeVisible()
  await press(client, 'OK')
  await expect(client).toHaveURL(list)
})

test('a client joins with a link and an SMS code, and Back opens the list of appointments', async ({
  person,
}) => {
  const signedIn = await person('join-code')
  const address = `/customer-videoconference?idApp=${await arrange(signedIn, 'video/session', { client: 'join-code' })}`
  await signedIn.goto(address)
  await press(signedIn, 'Close')
  await expect(signedIn).toHaveURL(list)

  const client = await signedIn.context().newPage()
  await client.goto(address)
  await client.getByLabel('SMS code').fill('wrong!')
  await press(client, 'OK')
  await expect(client.getByText('Failed to send request')).toBeVisible()
  await press(client, 'Resend code')
  await expect(client.getByText('We have sent you another code')).toBeVisible()
  // The list is newest first, so this is the code that was sent again. It is read after the
  // notice, because an earlier code could still be at the front before that.
  const [code] = await sentCodes(client)
  await client.getByLabel('SMS code').fill(code!)
  await press(client, 'OK')
  await expect(client.getByText('Failed to send request')).toHaveCount(0)

  await press(client, 'Back')
  await expect(client).toHaveURL(list)
})
