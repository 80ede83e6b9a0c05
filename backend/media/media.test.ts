// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import type { Call } from '../server/routes'
import { streamOf, type Recording } from './streams'

const backend = createBackend()

/**
 * Without `Range` no such header is sent, and the reply is the whole file. `part` is null if the
 * reply has no `Content-Range`.
 */
async function load(recording: string, Range?: string) {
  const request = new Request(`http://localhost/_local/recording/${recording}`, {
    headers: Range ? { Range } : {},
  })
  const reply = await backend.fetch(request)
  return {
    status: reply.status,
    part: reply.headers.get('Content-Range'),
    bytes: Buffer.from(await reply.arrayBuffer()),
  }
}

// The size is a header of 44 bytes plus 70 seconds of 8000 samples with two bytes each. The second
// range starts at an odd offset, in the middle of a sample.
it.each([
  ['bytes=0-99', 206, 'bytes 0-99/1120044'],
  ['bytes=1001-2000', 206, 'bytes 1001-2000/1120044'],
  ['bytes=1100000-', 206, 'bytes 1100000-1120043/1120044'],
  ['bytes=-44', 206, 'bytes 1120000-1120043/1120044'],
  // The reply is limited to a million bytes. The player then asks for the next part.
  ['bytes=0-', 206, 'bytes 0-999999/1120044'],
])('answers "Range: %s" with that part of the audio file', async (range, status, part) => {
  const whole = await load('tones-70s.wav')
  expect([whole.status, whole.bytes.length]).toEqual([200, 1120044])
  const reply = await load('tones-70s.wav', range)
  expect(reply).toMatchObject({ status, part })
  // The expected header also tells which bytes to compare. Its end is inclusive but that of
  // `subarray` isn't, so 0-99 becomes `subarray(0, 100)`.
  const [, start, end] = /(\d+)-(\d+)/.exec(part) ?? []
  expect(reply.bytes.equals(whole.bytes.subarray(Number(start), Number(end) + 1))).toBe(true)
  // The last byte is number 1120043, so this range starts just past the end.
  expect((await load('tones-70s.wav', 'bytes=1120044-')).status).toBe(416)
})

it.each<Recording>(['breathing-60s.webm', 'waves-90s.webm'])('knows how long "%s" is', async (recording) => {
  const { bytes } = await load(recording)
  // The file's own length: a number of eight bytes, in milliseconds.
  const milliseconds = bytes.readDoubleBE(bytes.indexOf('448988', 'hex') + 3)
  // The cast hides that this call has nothing but a URL. The test breaks if `streamOf` starts to
  // read more from it.
  const { durationSeconds } = streamOf({ req: { url: 'http://localhost/' } } as Call, recording)
  expect(milliseconds / 1000).toBeCloseTo(durationSeconds, 1)
})

it('replies with status 404 for other files', async () => {
  expect((await load('gone-300s.webm')).status).toBe(404)
  // The encoded slash keeps the name in one segment of the path, so it reaches the recording route
  // and fails at its list of clips.
  expect((await load('..%2Froutes.ts')).status).toBe(404)
})

it('stores for each user, but not for visitors, how far an episode was played', async () => {
  const [client, other, visitor] = [askAs(backend, 'client'), askAs(backend, 'company'), askAs(backend)]
  const media = '/api/engagement/v1/media'
  const tell = (ask: typeof client, eventName: string, value: string) =>
    ask(`${media}/episode/event`, { mediaEpisodeUuid: 'workshops.a-calmer-breath', eventName, value })
  const viewing = async (ask: typeof client) => {
    const { watched, viewTime } = await (await ask(`${media}/workshops/episode/a-calmer-breath`)).json()
    return [watched, viewTime]
  }

  await tell(client, 'timeupdate', '12.5')
  // `waiting` must not store its value: the client's position stays at 12.5.
  await tell(client, 'waiting', '40')
  await tell(visitor, 'pause', '33')
  expect([await viewing(client), await viewing(other), await viewing(visitor)]).toEqual([
    [false, 12.5],
    [false, 0],
    [false, 0],
  ])
  // `ended` marks the episode as watched and sets the position back to 0, whatever value comes
  // with it.
  await tell(client, 'ended', '60')
  await tell(other, 'seeked', '7')
  expect([await viewing(client), await viewing(other)]).toEqual([
    [true, 0],
    [false, 7],
  ])
  // A value that isn't a number is refused.
  expect((await tell(client, 'pause', 'soon')).status).toBe(400)
})
