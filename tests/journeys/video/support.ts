import type { Page } from '@playwright/test'
import { expect, logIn, test as base } from '../support'

declare global {
  interface Window {
    links: RTCPeerConnection[]
    tracks: MediaStreamTrack[]
  }
}

/** Runs in the page: keeps what it opens, so that a journey can look at it. */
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

/** A person has a browser of their own. A permission that is left out is refused. */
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

/** Asks `/_local` for something, and gives its reply. */
export const arrange = async (page: Page, what: string, data: object = {}) =>
  (await page.request.post(`/_local/${what}`, { data, failOnStatusCode: true })).json()

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

export const partnerPicture = (page: Page) => page.locator('video.partner.shown')

/** A counter of what has arrived from the partner. */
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

/** Each of one's own devices: "on", "off" or "released". */
export const devicesOf = (page: Page) =>
  page.evaluate(() =>
    window.tracks.map(({ readyState, enabled }) =>
      readyState === 'ended' ? 'released' : enabled ? 'on' : 'off',
    ),
  )
