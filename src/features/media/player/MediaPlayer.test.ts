/*
 * Runs the media player against a fake player service, with fake timers and recorded requests.
 * `playService` puts the fake on `window`, `open` mounts the component, and advancing the clock
 * gives the player time to find the service and register its handlers. After that, a test fires
 * player events by hand and compares three results: the events emitted to the page, the requests
 * to the back end and the state of the fake player. The last test adds a fake notification plugin.
 */
import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import type { PlayerEvent } from '@/plugins/hostedPlayer'
import type { MediaNotification, MediaNotificationControls } from '@/plugins/mediaNotification'
import { createStore } from '@/store'
import MediaPlayer from './MediaPlayer.vue'

const source = 'https://player.example/waves?poster='

/** Adds to the page what the script of the player service would add. */
function playService() {
  // Holds one handler per event, so a later registration replaces an earlier one. Firing an event
  // before the player is bound throws, which is why the tests advance the clock first.
  const handlers: Partial<Record<PlayerEvent, () => void>> = {}
  const player = {
    play: vi.fn(),
    pause: vi.fn(),
    currentTime: 0,
    duration: 900,
    paused: true,
    addEventListener: (name: PlayerEvent, handler: () => void) => (handlers[name] = handler),
  }
  Object.assign(window, { LocalPlayer: () => player })
  return Object.assign(player, { fire: (name: PlayerEvent) => handlers[name]!() })
}

async function open(props: Record<string, unknown> = {}, isLoggedIn = true) {
  const store = createStore()
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  const page = await mountApp(MediaPlayer, { store, props: { src: source, mediaUuid: 'calm', ...props } })
  const reports = () => page.emitted('event')?.map(([report]) => report)
  return { page, reports }
}

beforeEach(() => {
  vi.useFakeTimers()
  // Tests load no scripts, and each `iframe` gets an empty page.
  vi.spyOn(document.head, 'append').mockImplementation(() => {})
  vi.spyOn(HTMLIFrameElement.prototype, 'getAttribute').mockReturnValue('')
})
afterEach(() => void Object.assign(window, { LocalPlayer: undefined, cordova: undefined }))

it('continues where the user stopped, only once, and reports the position to the back end', async () => {
  const asked = answerRequests({ '*': true })
  const player = playService()
  const { reports } = await open({ startTime: 754 })
  await vi.advanceTimersByTimeAsync(500)

  player.fire('play')
  expect(player.currentTime).toBe(754)
  expect(reports()).toEqual([{ type: 'play', value: 754 }])
  // Moves the position and the clock together in 240 steps of a quarter second, so that 60 seconds
  // pass for both.
  for (let second = 0; second < 60; second += 0.25) {
    player.currentTime += 0.25
    await vi.advanceTimersByTimeAsync(250)
    player.fire('timeupdate')
  }
  player.fire('pause')
  player.fire('play')
  // 754 plus the 60 seconds played. The second "play" must not jump back to 754.
  expect(player.currentTime).toBe(814)
  // The first "play", 240 time updates, then "pause" and "play". The page hears of every update,
  // unlike the back end.
  expect(reports()).toHaveLength(1 + 240 + 2)

  await flushPromises()
  const told = asked.map(({ body }) => body as { eventName: string })
  // Time updates are sent at most once in 5 seconds, and 60 / 5 = 12.
  expect(told.filter(({ eventName }) => eventName === 'timeupdate')).toHaveLength(12)
  expect(told.at(-1)).toEqual({ mediaEpisodeUuid: 'calm', eventName: 'play', value: '814' })
})

it('reports each event at once, but waits for all replies before it reports the end', async () => {
  // Collects the function that settles each request, so the test decides when a reply arrives.
  const answers: ((reply: unknown) => void)[] = []
  const asked = answerRequests({ '*': () => new Promise((answer) => answers.push(answer)) })
  const told = () => asked.map(({ body }) => (body as { eventName: string }).eventName)
  const player = playService()
  await open()
  await vi.advanceTimersByTimeAsync(500)
  for (const event of ['seeked', 'pause', 'ended'] as const) player.fire(event)
  await flushPromises()
  // "ended" has been fired too, but it is held back while the other two requests are open.
  expect(told()).toEqual(['seeked', 'pause'])
  // A failed report must not block the end: its error is caught before `Promise.all` sees it.
  answers[0]!(new Error('No network'))
  answers[1]!(true)
  await flushPromises()
  expect(told()).toEqual(['seeked', 'pause', 'ended'])
})

it('keeps the position that the user has chosen before the first play', async () => {
  answerRequests({ '*': true })
  const player = playService()
  await open({ startTime: 754 })
  await vi.advanceTimersByTimeAsync(500)
  player.currentTime = 30
  // "seeked" before the first "play" discards the start position, so 754 is never applied.
  player.fire('seeked')
  player.fire('play')
  expect(player.currentTime).toBe(30)
})

it('lets visitors use the player neither by taps nor by keys, and emits an event when they tap its cover', async () => {
  const asked = answerRequests({})
  const { page, reports } = await open({}, false)
  // An inert element takes neither clicks nor focus, which covers both taps and keys.
  expect(page.get('iframe').element.inert).toBe(true)
  await page.get('button').trigger('click')
  // The tap on the cover is reported as "ended" without a position, and it must not reach the back
  // end.
  expect(reports()).toEqual([{ type: 'ended' }])
  expect(asked).toEqual([])
})

it.each(['javascript:alert(1)', 'data:text/html,<script>alert(1)</script>', '/_local', ''])(
  'doesn’t load the player from the URL "%s"',
  async (src) => {
    const { page } = await open({ src, poster: 'https://assets.example/calm.svg' })
    expect(page.find('iframe').exists()).toBe(false)
    expect(page.find('[role=alert]').exists()).toBe(true)
  },
)

it('fails if the script doesn’t load within 15 seconds, and can be tried again', async () => {
  answerRequests({ '*': true })
  const { page } = await open()
  // 14,900 ms is just under the limit of 15 seconds, and the 200 ms that follow take the clock to
  // 15,100.
  await vi.advanceTimersByTimeAsync(14_900)
  expect(page.find('[role=alert]').exists()).toBe(false)
  await vi.advanceTimersByTimeAsync(200)
  await page.get('[role=alert] button').trigger('click')

  // The service appears only after the retry has begun, so the new attempt has to find it by
  // itself. "loadeddata" then ends the loading state.
  const player = playService()
  await vi.advanceTimersByTimeAsync(1000)
  player.fire('loadeddata')
  await flushPromises()
  expect(page.find('[role=alert], [role=progressbar]').exists()).toBe(false)
})

it('stops waiting for the script when it is unmounted', async () => {
  const { page } = await open()
  page.unmount()
  await vi.advanceTimersByTimeAsync(500)
  // A timer that is still counted here would mean that the search for the script outlives the
  // component.
  expect(vi.getTimerCount()).toBe(0)
})

it('appears in the phone’s notifications, and can be controlled there', async () => {
  answerRequests({ '*': true })
  const player = playService()
  // Mirrors what the phone would display: `create` fills it and `destroy` empties it.
  let shown: MediaNotification | undefined
  let press: (message: string) => void = () => {}
  const controls: MediaNotificationControls = {
    create: (notification, success) => {
      shown = notification
      success()
    },
    subscribe: (handler) => (press = handler),
    listen: vi.fn(),
    updatePlaying: vi.fn(),
    destroy: vi.fn(() => (shown = undefined)),
  }
  Object.assign(window, { cordova: { plugins: { mediaNotification: controls } } })
  const tap = (button: string, value?: number) =>
    press(JSON.stringify({ message: `music-controls-${button}`, value }))

  const { page } = await open({ title: 'A calm evening', startTime: 60 })
  await vi.advanceTimersByTimeAsync(500)
  // "play" moves the position to 60, and "playing" then creates the notification, so `elapsed` is
  // already 60.
  player.fire('play')
  player.fire('playing')
  expect(shown).toMatchObject({ track: 'A calm evening', artist: 'Orvia', duration: 900, elapsed: 60 })
  // The path of the cover must not begin with a slash.
  expect(shown?.cover).toMatch(/^[^/].+\.svg/)

  tap('seek-to', 120)
  expect(player.currentTime).toBe(120)
  player.fire('pause')
  expect(controls.updatePlaying).toHaveBeenLastCalledWith({ isPlaying: false, elapsed: 120 })
  // `paused` stays true in the fake player, whatever is fired, so the toggle calls `play`.
  tap('toggle-play-pause')
  expect(player.play).toHaveBeenCalledTimes(1)
  // "next" has no action and is ignored. "stop" accounts for the single call of `pause` and
  // removes the notification.
  tap('next')
  tap('stop')
  expect([player.pause.mock.calls.length, shown]).toEqual([1, undefined])

  // A stopped notification comes back when the episode plays again, and unmounting removes it for
  // good.
  player.fire('playing')
  expect(shown).toBeDefined()
  page.unmount()
  expect(shown).toBeUndefined()
})
