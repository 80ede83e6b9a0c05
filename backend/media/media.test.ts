// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import type { Call } from '../server/routes'
import { streamOf, type Recording } from './streams'

const backend = createBackend()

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

it.each([
  ['bytes=0-99', 206, 'bytes 0-99/1120044'],
  ['bytes=1001-2000', 206, 'bytes 1001-2000/1120044'],
  ['bytes=1100000-', 206, 'bytes 1100000-1120043/1120044'],
  ['bytes=-44', 206, 'bytes 1120000-1120043/1120044'],
  // More would take long; the player asks for what is missing.
  ['bytes=0-', 206, 'bytes 0-999999/1120044'],
])('answers "%s" with that part of a sound', async (range, status, part) => {
  const whole = await load('tones-70s.wav')
  expect([whole.status, whole.bytes.length]).toEqual([200, 1120044])
  const reply = await load('tones-70s.wav', range)
  expect(reply).toMatchObject({ status, part })
  const [, start, end] = /(\d+)-(\d+)/.exec(part) ?? []
  expect(reply.bytes.equals(whole.bytes.subarray(Number(start), Number(end) + 1))).toBe(true)
  expect((await load('tones-70s.wav', 'bytes=1120044-')).status).toBe(416)
})

it.each<Recording>(['breathing-60s.webm', 'waves-90s.webm'])('knows how long "%s" is', async (recording) => {
  const { bytes } = await load(recording)
  // The file's own length: a number of eight bytes, in milliseconds.
  const milliseconds = bytes.readDoubleBE(bytes.indexOf('448988', 'hex') + 3)
  const { durationSeconds } = streamOf({ req: { url: 'http://localhost/' } } as Call, recording)
  expect(milliseconds / 1000).toBeCloseTo(durationSeconds, 1)
})

it('has no other files', async () => {
  expect((await load('gone-300s.webm')).status).toBe(404)
  expect((await load('..%2Froutes.ts')).status).toBe(404)
})
