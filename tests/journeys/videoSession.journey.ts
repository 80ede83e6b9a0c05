import type { Page } from '@playwright/test'
import { expect, sentCodes } from './support'
import { arrange, devicesOf, expectToHear, expectToSee, partnerPicture, press, test } from './video/support'

// A trace would film every frame of the calls.
test.use({ trace: 'off' })
test.describe.configure({ timeout: 120_000 })

const list = /\/appointments\/list/
const networkProblem = 'Reason: Network problems detected'

const row = (page: Page) => page.getByRole('article').filter({ hasText: 'Video session' })

async function joinFromList(page: Page, area: 'customer' | 'provider') {
  await page.goto(`/${area}/appointments/list`)
  await row(page).getByRole('button', { name: 'Join' }).click()
  await expect(page.getByRole('button', { name: 'End' })).toBeVisible()
}

/** By a link, and alone: waits until the call stands. */
async function joinByLink(page: Page, id: string) {
  const published = page.waitForEvent('console', (message) => message.text() === 'Publishing')
  await page.goto(`/customer-videoconference?idApp=${id}`)
  await published
}

test('two people meet, and end the session by agreement', async ({ person }) => {
  const [her, him] = await Promise.all([person('client'), person('specialist')])
  await arrange(her, 'video/session')
  await joinFromList(her, 'customer')
  await joinFromList(him, 'provider')
  await Promise.all([her, him].flatMap((page) => [expectToSee(page), expectToHear(page)]))
  await expect(her.getByRole('heading', { name: 'Andrei Munteanu' })).toBeVisible()

  await press(her, 'Microphone')
  await expect(him.getByText('Your partner disabled his microphone.')).toBeVisible()
  await press(her, 'Camera')
  await expect(him.getByText('Your partner disabled his camera.')).toBeVisible()
  await expect(partnerPicture(him)).toHaveCount(0)
  expect(await devicesOf(her)).toEqual(['off', 'off'])
  await press(her, 'Camera')
  await expectToSee(him)

  for (const answer of ['No', 'Yes']) {
    await press(him, 'End')
    await press(him, 'Yes')
    await press(her, answer)
    if (answer === 'No')
      await expect(him.getByText('Your customer declined the close request.')).toBeVisible()
  }

  await expect(her.getByRole('dialog', { name: 'Add review' })).toBeVisible()
  await expect(him.getByRole('slider').first()).toBeVisible()
  for (const page of [her, him]) expect(await devicesOf(page)).toEqual(['released', 'released'])
  await press(him, 'Save')
  await press(her, 'Close')
  await expect(her.getByText('How likely are you to recommend Orvia')).toBeVisible()
  await press(her, 'Close')
  for (const page of [her, him]) await expect(row(page)).toContainText(/closed/i)
})

test('she leaves and comes back, then without a camera; the end time ends it', async ({ person }) => {
  const [her, him] = await Promise.all([person('client'), person('specialist')])
  await arrange(her, 'video/session')
  await joinFromList(him, 'provider')
  await joinFromList(her, 'customer')
  await expectToSee(him)

  await press(her, 'Back')
  await expect(him.getByText('Customer has disconnected!')).toBeVisible()
  await expect(partnerPicture(him)).toHaveCount(0)
  await row(her).getByRole('button', { name: 'Join' }).click()
  await Promise.all([expectToSee(him), expectToSee(her)])

  // Her second window takes the first one's place.
  const herOther = await person('client', ['microphone'])
  await joinFromList(herOther, 'customer')
  await expect(her.getByText('disconnected by logging in to a different browser')).toBeVisible()
  await expect(him.getByText('The partner denied access to the video camera')).toBeVisible()
  await expectToHear(him)
  await expect(partnerPicture(him)).toHaveCount(0)

  await arrange(him, 'video/happen', { what: 'timeUp' })
  await expect(herOther.getByText('Add review').first()).toBeVisible()
  await expect(him.getByRole('slider').first()).toBeVisible()
})

test('with the microphone refused she is led out, by way of the help article', async ({ person }) => {
  const her = await person('client', ['camera'])
  await her.goto(`/customer-videoconference?idApp=${await arrange(her, 'video/session')}`)
  await press(her, 'HelpCenter')
  await expect(her.frameLocator('iframe').getByRole('heading')).toHaveText('Camera and microphone')
  await expect(her.getByText(/article\/35880970$/)).toBeVisible()
  await press(her, 'Close')
  await expect(her).toHaveURL(list)
})

test('a moment offline only reconnects; lost beats and a dropped socket say why they end it', async ({
  person,
}) => {
  const her = await person('client')
  const id = await arrange(her, 'video/session')
  await her.clock.install()
  await joinByLink(her, id)

  await her.evaluate(() => window.dispatchEvent(new Event('offline')))
  await expect(her.getByText('We are trying to automatically reconnect')).toBeVisible()
  await expect(her.getByRole('dialog')).toHaveCount(0)

  await arrange(her, 'video/happen', { what: 'silence' })
  await her.clock.runFor(42_000)
  await expect(her.getByText(networkProblem)).toBeVisible()
  expect(await devicesOf(her)).toEqual(['released', 'released'])

  await joinByLink(her, id)
  await arrange(her, 'video/happen', { what: 'drop' })
  await expect(her.getByText(networkProblem)).toBeVisible()
  await press(her, 'OK')
  await expect(her).toHaveURL(list)
})

test('an SMS code lets her in; Back then finds the list though a link opened the page', async ({
  person,
}) => {
  const signedIn = await person('join-code')
  const address = `/customer-videoconference?idApp=${await arrange(signedIn, 'video/session', { client: 'join-code' })}`
  await signedIn.goto(address)
  await press(signedIn, 'Close')
  await expect(signedIn).toHaveURL(list)

  const her = await signedIn.context().newPage()
  await her.goto(address)
  await her.getByLabel('SMS code').fill('wrong!')
  await press(her, 'OK')
  await expect(her.getByText('Failed to send request')).toBeVisible()
  await press(her, 'Resend code')
  await expect(her.getByText('We have sent you another code')).toBeVisible()
  const [code] = await sentCodes(her)
  await her.getByLabel('SMS code').fill(code!)
  await press(her, 'OK')
  await expect(her.getByText('Failed to send request')).toHaveCount(0)

  await press(her, 'Back')
  await expect(her).toHaveURL(list)
})
