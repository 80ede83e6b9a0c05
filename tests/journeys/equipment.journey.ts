import { expect, testOnDevServer as test } from './support'

test.use({ permissions: ['camera', 'microphone'] })
// One server is enough for both.
test.describe.configure({ mode: 'default', timeout: 150_000 })

test.beforeEach(async ({ page }) => {
  // The session's cookie is all that this page needs.
  const headers = { Authorization: `Basic ${btoa('maya@example.com:Calm-river-7')}` }
  await page.request.post('/Auth/login', { headers, failOnStatusCode: true })
  await page.goto('/equipment')
})

test('the network test is content with a fast line, and not with a slow one', async ({ page }) => {
  async function verdict() {
    await page.getByRole('button', { name: 'Restart' }).waitFor()
    return page.getByRole('dialog').innerText()
  }
  await page.getByRole('button', { name: 'Test the connection' }).click()
  await page.getByRole('button', { name: 'Test', exact: true }).click()
  expect(await verdict()).toContain("You're all set!")

  await page.request.post('/_local/videoTest/line', { data: { isSlow: true } })
  await page.getByRole('button', { name: 'Restart' }).click()
  expect(await verdict()).toContain('Poor')
})

test('the device test shows a picture and a moving meter, and remembers the choice', async ({ page }) => {
  const open = () => page.getByRole('button', { name: 'Camera & Microphone test' }).click()
  const microphones = page.locator('.opentok-hardware-setup-mic .q-select')
  await open()
  await page.waitForFunction(() => document.querySelector('video')?.videoWidth)
  // The made-up microphone only beeps, so every frame is looked at.
  const meter = await page.locator('.opentok-hardware-setup-activity-fg').elementHandle()
  const width = await (await page.waitForFunction((bar) => bar!.clientWidth, meter)).jsonValue()
  await page.waitForFunction(([bar, before]) => bar!.clientWidth !== before, [meter, width] as const)

  await microphones.click()
  const choice = await page.getByRole('option').last().innerText()
  await page.getByRole('option').last().click()
  await page.getByRole('button', { name: 'Save' }).click()
  await page.reload()
  await open()
  expect(await microphones.innerText()).toContain(choice)
})
