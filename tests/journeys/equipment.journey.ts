/*
 * Runs the network and device tests in the browser as a signed-in client, starting from the list
 * of appointments. The granted permissions let the page use a camera and a microphone without a
 * prompt. The network test runs twice in one dialog, with the local back end slowed down in
 * between.
 */
import { enterCredentials, expect, test } from './support'

test.use({ permissions: ['camera', 'microphone'] })
test.setTimeout(120_000)

test.beforeEach(async ({ page, website }) => {
  await page.goto(`${website}/en/login`)
  await enterCredentials(page, 'client')
  await page.waitForURL(/customer/)
  await page.goto(`${website}/customer/appointments/list`)
})

test('the network test accepts a fast connection, and reports a slow one', async ({ page }) => {
  // The dialog's text is read only once the Restart button shows, so a run still in progress isn't
  // taken for a verdict.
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

test('the device test shows the camera’s picture and the microphone’s level, and remembers the chosen microphone', async ({
  page,
}) => {
  const open = () => page.getByRole('button', { name: 'Camera & Microphone test' }).click()
  const microphones = page.locator('.opentok-hardware-setup-mic .q-select')
  await open()
  // `videoWidth` is 0 until the video has picture data, so a video element alone isn't enough.
  await page.waitForFunction(() => document.querySelector('video')?.videoWidth)
  // The browser's fake microphone only beeps from time to time, so the level is checked in every frame.
  const meter = await page.locator('.opentok-hardware-setup-activity-fg').elementHandle()
  const width = await (await page.waitForFunction((bar) => bar!.clientWidth, meter)).jsonValue()
  // The first wait gives a width above 0. A level stuck at that width fails here.
  await page.waitForFunction(([bar, before]) => bar!.clientWidth !== before, [meter, width] as const)

  const stored = () => page.evaluate(() => localStorage.getItem('com.opentok.hardwaresetup.audio'))
  const before = await stored()
  await microphones.click()
  const choice = await page.getByRole('option').last().innerText()
  await page.getByRole('option').last().click()
  // The last option must differ from the stored choice, or this never passes.
  await expect.poll(stored).not.toBe(before)
  await page.reload()
  await open()
  expect(await microphones.innerText()).toContain(choice)
})
