/*
 * Plays podcasts and a video in the media player, a video element inside an iframe, and controls
 * it both directly and from the "Now playing" bar. The tests poll `stateOf` instead of reading it
 * once, because starting and seeking take time. `play` returns only when the bar shows the title,
 * so the steps after it can rely on the connection between app and player.
 */
import type { Page } from '@playwright/test'
import { expect, logIn, test } from './support'

const player = (page: Page) => page.frameLocator('.media-player iframe').locator('video')
const follow = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).first().click()
const bar = (page: Page) => page.getByRole('region', { name: 'Now playing' })

/** Returns what the media player is doing now. */
const stateOf = (page: Page) =>
  player(page).evaluate((video: HTMLVideoElement & { webkitAudioDecodedByteCount?: number }) => ({
    /** The position in seconds, rounded down to a multiple of ten. */
    around: Math.floor(video.currentTime / 10) * 10,
    isRunning: !video.paused && video.currentTime % 10 > 0.3,
    hasPicture: video.videoWidth > 0,
    hasSound: !!video.webkitAudioDecodedByteCount,
  }))

/**
 * Starts the player with the space bar, which works with the browser's own controls. The "Now playing" bar appears when
 * the app is connected to the player.
 */
async function play(page: Page, title: string) {
  await expect(page.getByRole('heading', { level: 1, name: title })).toBeVisible()
  await expect(page.locator('.media-player .q-circular-progress')).toBeHidden()
  await player(page).press('Space')
  await expect(bar(page)).toContainText(title)
}

const jump = (page: Page, seconds: number) =>
  player(page).evaluate((video: HTMLVideoElement, to) => (video.currentTime = to), seconds)

async function openFromMenu(page: Page, way: RegExp) {
  await page.getByRole('button', { name: 'Menu' }).click()
  await follow(page, 'Education Hub')
  await follow(page, way)
}

test('a podcast continues where the listener left it, and the "Now playing" bar controls a video', async ({
  page,
}) => {
  test.slow()
  const fetched: string[] = []
  // Listening starts before the login, so that no early request is missed.
  page.on('request', (request) => fetched.push(new URL(request.url()).pathname))

  await logIn(page, 'client')
  await openFromMenu(page, /^Listen/)
  await expect(page.getByRole('link', { name: /A friendly no/ }).first()).toBeVisible()
  // The list is visible by now, so this shows that listing the episodes doesn't load the player or
  // any recording yet.
  expect(fetched.filter((path) => /^\/_local\/(player|stream|recording)/.test(path))).toEqual([])

  await follow(page, /A friendly no/)
  await play(page, 'A friendly no')
  await expect.poll(() => stateOf(page)).toMatchObject({ isRunning: true, hasSound: true })
  await jump(page, 100)
  // Right after the jump the position is exactly 100, which doesn't count as running. Only beyond
  // 100.3 does `isRunning` become true, and up to 110 `around` stays 100.
  await expect.poll(() => stateOf(page)).toMatchObject({ around: 100, isRunning: true })

  // The links to other episodes of the season are used to open the next episode and to return.
  await follow(page, /Starting over at forty/)
  await play(page, 'Starting over at forty')
  // The new episode must start from its own beginning, not from the position of the one before.
  await expect.poll(() => stateOf(page)).toMatchObject({ around: 0, isRunning: true })
  await follow(page, /A friendly no/)
  await play(page, 'A friendly no')
  await expect.poll(() => stateOf(page)).toMatchObject({ around: 100, isRunning: true })

  // The browser limits a position beyond the end to the end itself, so the episode finishes.
  await jump(page, 1e9)
  await expect.poll(() => stateOf(page)).toMatchObject({ isRunning: false })
  await page.goBack()
  // The `s` flag lets the dot match line breaks between the mark and the title.
  await expect(page.getByRole('link', { name: /Watched.*A friendly no/s })).toBeVisible()

  await openFromMenu(page, /^Watch/)
  await follow(page, /A calmer breath/)
  await play(page, 'A calmer breath')
  await expect.poll(() => stateOf(page)).toMatchObject({ isRunning: true, hasPicture: true, hasSound: true })

  // The search is limited to the bar, so buttons of the same name elsewhere on the page don't
  // count.
  const press = (name: string) => bar(page).getByRole('button', { name }).click()
  await press('Pause')
  await expect.poll(() => stateOf(page)).toMatchObject({ isRunning: false })
  // The position is changed during the pause, and Play must go on from there: 43.2 seconds still
  // give an `around` of 40.
  await bar(page).getByRole('slider').fill('40')
  await press('Play')
  await expect.poll(() => stateOf(page)).toMatchObject({ around: 40, isRunning: true })
  await press('Close')
  await expect(bar(page)).toBeHidden()
  await expect.poll(() => stateOf(page)).toMatchObject({ isRunning: false })

  // Closing the bar must not disconnect the player for good: starting the video again brings the
  // bar back, and leaving the page hides it.
  await player(page).press('Space')
  await expect(bar(page)).toBeVisible()
  await page.goBack()
  await expect(bar(page)).toBeHidden()
})
