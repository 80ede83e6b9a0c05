/*
 * Tests the network check and the device setup in their dialogs, with a faked browser, session and
 * clock. Each fake stream records its track in `tracks`, so a test can tell whether the camera and
 * the microphone were switched off. Several tests hold back the camera's reply until the dialog is
 * closed, because a stream that arrives late must be released too.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { notify } from '@/core/notices/notify'
import { probeMediaAccess } from './devices/deviceAccess'
import { meterWidth } from './devices/level'
import VideoTestHardware from './devices/VideoTestHardware.vue'
import { getResolution, verdictOf } from './network/verdict'
import VideoTest from './network/VideoTest.vue'

vi.mock('@/core/navigation/page', async (original) => ({
  ...(await original()),
  // With an address on "http:", `probeMediaAccess` would return true before asking for any device,
  // and the tests would prove nothing.
  pageProtocol: () => 'https://',
}))

const page = new DOMWrapper(document.body)
/**
 * Also waits for pending promises, so that what follows the click has run before the next check.
 */
const press = (name: string) => page.get(`[data-tst-field=${name}]`).trigger('click').then(flushPromises)
const close = () => page.get('[aria-label=Close]').trigger('click')

let tracks: { isLive: boolean }[]
/**
 * Each call adds one entry to `tracks`, and stopping the track sets its `isLive` to false.
 * Comparing the whole list therefore checks both how many streams were opened and that they were
 * released.
 */
function newStream() {
  const track = { isLive: true, stop: () => (track.isLive = false) }
  tracks.push(track)
  return Object.assign(new MediaStream(), { getTracks: () => [track] })
}
const getUserMedia = vi.fn()
const enumerateDevices = vi.fn()

beforeEach(() => {
  // `Date` is faked along with the timers, so the timestamps in the statistics advance in step
  // with them. Anything not listed here keeps running in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  tracks = []
  getUserMedia.mockReset().mockImplementation(async () => newStream())
  // A microphone with a name but no id is listed under `NO_ID` and isn't taken for a blocked one.
  enumerateDevices.mockResolvedValue([{ kind: 'audioinput', deviceId: '', label: 'Headset' }])
  vi.stubGlobal('navigator', { userAgent: '', mediaDevices: { getUserMedia, enumerateDevices } })
})

describe('the network test', () => {
  // The first two rows differ by one bit per second around a limit, which itself is only
  // "acceptable". At 500,000 bits, a loss of 0.04 turns "acceptable" into "poor". The last row has
  // NaN as its audio loss and must still get a verdict, despite its fast video.
  it.each([
    [1_000_001, 0.04, 30_001, 0, 'excellent', 'allSet'],
    [1_000_000, 0, 30_001, 0, 'acceptable', 'allSet'],
    [500_000, 0, 26_000, 0.3, 'acceptable', 'allSet'],
    [500_000, 0.04, 40_000, 0, 'poor', 'onlyAudioBandwith'],
    [100_000, 0, 40_000, 0.05, 'poor', 'lowAudioBandwidth'],
    [2_000_000, 0, 0, NaN, 'poor', 'lowAudioBandwidth'],
  ])(
    'rates video (%d bits per second, loss %d) and audio (%d, %d) as %s',
    (videoBits, videoLoss, audioBits, audioLoss, word, sentence) => {
      const video = { bitsPerSecond: videoBits, packetLossRatioPerSecond: videoLoss }
      const audio = { bitsPerSecond: audioBits, packetLossRatioPerSecond: audioLoss }
      expect(verdictOf({ audio, video }, getResolution(1280))).toEqual({ word, sentence })
    },
  )

  const done = async (): Promise<unknown> => ({})
  // Runs the network test with a session whose steps succeed, unless a test passes its own
  // `publish` or `getStats`.
  async function run({ publish = done, getStats = done } = {}) {
    const session = {
      connect: { promise: done },
      publish: { promise: publish },
      subscribe: { promise: async () => ({ getStats }) },
      disconnect: vi.fn(done),
    }
    const publisher = { destroy: vi.fn() }
    vi.stubGlobal('OT', { initSession: () => session, initPublisher: () => publisher })
    const asked = answerRequests({ '*': { apiKey: 'key', sessionID: 'session', token: 'token' } })
    await mountApp(VideoTest)
    // The element is clicked directly, so both clicks happen before the dialog can render again
    // and disable anything.
    const start = page.get<HTMLElement>('[data-tst-field=START_TEST]').element
    start.click()
    start.click()
    await vi.advanceTimersByTimeAsync(100)
    return { session, publisher, asked }
  }

  it('runs once for a double tap, and rates the last two seconds', async () => {
    let [readings, bytes] = [0, 0]
    const { asked } = await run({
      async getStats() {
        // The first 25 readings add 300,000 bytes each, and later ones 3,000. The fast part alone
        // is 60 million bits, or 4 million a second if spread over 15 seconds. The expected 64,000
        // can therefore come only from the slow readings at the end.
        bytes += ++readings > 25 ? 3000 : 300_000
        const counters = { bytesReceived: bytes, packetsReceived: readings, packetsLost: 0 }
        return { audio: counters, video: counters, timestamp: Date.now() }
      },
    })
    await vi.advanceTimersByTimeAsync(15_000)
    expect(asked).toHaveLength(1)
    expect(page.text()).toMatch(/Poor.*audio only.*Video bits per second:\s64,000/)
    // One entry also means that the double tap opened only one stream.
    expect(tracks).toMatchObject([{ isLive: false }])
  })

  it.each([
    ['a failed step', { publish: () => Promise.reject(new Error('no')) }, 'Could not publish video.'],
    ['no statistics', { getStats: () => Promise.reject(new Error('no')) }, 'Could not subscribe to video.'],
  ])('releases the camera and the session, and offers "Restart", after %s', async (_, service, sentence) => {
    const { session, publisher } = await run(service)
    await vi.advanceTimersByTimeAsync(15_000)
    // The button's text follows the sentence directly, so this checks that "Restart" is offered
    // right after it.
    expect(page.text()).toContain(`${sentence}Restart`)
    expect(session.disconnect).toHaveBeenCalled()
    expect(publisher.destroy).toHaveBeenCalled()
    expect(tracks).toMatchObject([{ isLive: false }])
  })

  it('switches off a camera that starts after the dialog was closed', async () => {
    // The reply stays open until `arrive`, so the dialog closes while the camera is still being
    // requested.
    const camera = laterReply()
    getUserMedia.mockImplementation(camera.reply)
    await run()
    await close()
    camera.arrive(newStream())
    await flushPromises()
    expect(tracks).toMatchObject([{ isLive: false }])
  })
})

describe('the device test', () => {
  // The setup waits 1000 milliseconds after access is granted before it looks for devices, so the
  // clock must advance that far.
  const open = () => mountApp(VideoTestHardware).then(() => vi.advanceTimersByTimeAsync(1000))

  it('shows the sound level in steps of 10 pixels, on a logarithmic scale', () => {
    // For 0.1, the logarithm is -1 and the share 1 - 1 / 1.5, about 0.33. Of 220 pixels that is
    // 73.3, rounded up to 80. For 0.03 the share is just below 0 and is cut off there, as is the
    // infinite value for 0.
    expect([0, 0.03, 0.1, 1].map((level) => meterWidth(level, 220))).toEqual([0, 0, 80, 220])
  })

  it('offers "Retry" without access to the microphone, and says when only the camera is blocked', async () => {
    const told = vi.spyOn(notify, 'error')
    getUserMedia.mockRejectedValue(new DOMException('', 'NotAllowedError'))
    await open()
    expect(told).toHaveBeenLastCalledWith({
      text: expect.stringContaining('at least a microphone'),
      hideAfter: 30,
    })

    // Only the next request succeeds, which is the one for the microphone. The camera's request is
    // refused again, so the second message is about a blocked device.
    getUserMedia.mockResolvedValueOnce(newStream())
    await press('SAVE')
    expect(told).toHaveBeenLastCalledWith({ text: expect.stringContaining('being blocked') })
    expect(page.get('[data-tst-field=SAVE]').text()).toBe('Save')
  })

  it('switches off a preview that starts after the dialog was closed', async () => {
    const camera = laterReply()
    enumerateDevices.mockResolvedValue([{ kind: 'videoinput', deviceId: 'front', label: '' }])
    // The two probes pass `true` or nothing for the video and get a stream at once. Only the
    // preview names a device id, so only its stream is held back.
    getUserMedia.mockImplementation(async ({ video }) => (video?.deviceId ? camera.reply() : newStream()))
    await open()
    await close()
    camera.arrive(newStream())
    await flushPromises()
    // The three tracks are the microphone's probe, the camera's probe and the late preview.
    expect(tracks.map(({ isLive }) => isLive)).toEqual([false, false, false])
  })

  it('asks for both devices at once if the browser only has the older `getUserMedia`', async () => {
    const older = vi.fn((_, success) => success(newStream()))
    vi.stubGlobal('navigator', { getUserMedia: older, mediaDevices: { enumerateDevices } })
    expect(await probeMediaAccess()).toBe(true)
    // A single request for both devices must be enough. Its success already answers whether the
    // camera can be used, so no second one follows.
    expect(older.mock.calls.map(([devices]) => devices)).toEqual([{ audio: true, video: true }])
  })
})
