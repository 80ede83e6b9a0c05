import type { Page } from '@playwright/test'
import { expect, logIn, test as base } from '../support'

declare global {
  interface Window {
    links: RTCPeerConnection[]
    tracks: MediaStreamTrack[]
  }
}

/** Runs in the page. Stores the connections and media tracks that the page opens, so that a test can inspect them. */
function watchMedia() {
  const { mediaDevices } = navigator
  if (!mediaDevices) return
  window.links = []
  window.tracks = []
  window.RTCPeerConnection = class extends RTCPeerConnection {
    constructor() {
      super()
      window.links.push(this)
    }
  }
  const getUserMedia = mediaDevices.getUserMedia.bind(mediaDevices)
  mediaDevices.getUserMedia = async (wanted) => {
    const stream = await getUserMedia(wanted)
    window.tracks.push(...stream.getTracks())
    return stream
  }
}

/** Logs a person in in a separate browser session. Permissions that aren't in the list are denied. */
export const test = base.extend<{ person: (name: string, permissions?: string[]) => Promise<Page> }>({
  person: async ({ browser }, use) => {
    const pages: Page[] = []
    await use(async (name, permissions = ['camera', 'microphone']) => {
      const context = await browser.newContext({ permissions })
      await context.addInitScript(watchMedia)
      const page = await context.newPage()
      pages.push(page)
      await logIn(page, name)
      await expect(page).toHaveURL(/customer|provider/)
      return page
    })
    for (const page of pages) await page.context().close()
  },
})

/** Sends a command to the developer page `/_local`, and returns the reply. */
export const arrange = async (page: Page, what: string, data: object = {}) =>
  (await page.request.post(`/_local/${what}`, { data, failOnStatusCode: true })).json()

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

export const partnerPicture = (page: Page) => page.locator('video.partner.shown')

/** Returns a statistic about the sound or picture that has arrived from the other participant. */
const received = (page: Page, counter: 'framesDecoded' | 'totalAudioEnergy') =>
  page.evaluate(async (name) => {
    const open = window.links.filter((link) => link.connectionState === 'connected')
    const reports = await Promise.all(open.map((link) => link.getStats()))
    const inbound = reports
      .flatMap((report) => [...report.values()])
      .filter(({ type }) => type === 'inbound-rtp')
    return inbound.reduce((sum, stats) => sum + (stats[name] ?? 0), 0)
  }, counter)

export const expectToHear = (page: Page) =>
  expect.poll(() => received(page, 'totalAudioEnergy')).toBeGreaterThan(0)

export async function expectToSee(page: Page) {
  await expect(partnerPicture(page)).toBeVisible()
  await expect.poll(() => received(page, 'framesDecoded')).toBeGreaterThan(1)
}

/** The state of each device that the page has used: "on", "off" or "released". */
export const devicesOf = (page: Page) =>
  page.evaluate(() =>
    window.tracks.map(({ readyState, enabled }) =>
      readyState === 'ended' ? 'released' : enabled ? 'on' : 'off',
    ),
  )
