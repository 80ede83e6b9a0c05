import { expect, testOnDevServer as test } from './support'

test.use({ permissions: ['camera', 'microphone'] })
// One server is enough for both.
test.describe.configure({ mode: 'default' })

test.beforeEach(async ({ page }) => {
  // The session's cookie is all that this page needs.
  const headers = { Authorization: `Basic ${btoa('maya@example.com:Calm-river-7')}` }
  await page.request.post('/Auth/login', { headers, failOnStatusCode: true })
  await page.goto('/equipment')
})

test('the network test is content with a fast line, and not with a slow one', async ({ page }) => {
  test.slow()
  await page.getByRole('button', { name: 'Test the connection' }).click()
  await page.getByRole('button', { name: 'Test', exact: true }).click()
  await expect(page.getByText("You're all set!")).toBeVisible({ timeout: 25_000 })

  await page.request.post('/_local/videoTest/line', { data: { isSlow: true } })
  await page.getByRole('button', { name: 'Restart' }).click()
  await expect(page.getByText('Poor')).toBeVisible({ timeout: 25_000 })
})

test('the device test shows a picture and a moving meter, and remembers the choice', async ({ page }) => {
  const open = () => page.getByRole('button', { name: 'Camera & Microphone test' }).click()
  const microphones = page.locator('.opentok-hardware-setup-mic .q-select')
  await open()
  await expect
    .poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(0)
  await expect(page.locator('.opentok-hardware-setup-activity-fg')).not.toHaveCSS('width', '0px')

  await microphones.click()
  const choice = await page.getByRole('option').last().innerText()
  await page.getByRole('option').last().click()
  await page.getByRole('button', { name: 'Save' }).click()
  await page.reload()
  await open()
  await expect(microphones).toContainText(choice)
})
