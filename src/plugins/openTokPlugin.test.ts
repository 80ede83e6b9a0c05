import { beforeEach, expect, it, vi } from 'vitest'
import { loadOpenTokPlugin } from './openTokPlugin'

const exec = vi.fn()
beforeEach(() => void vi.stubGlobal('cordova', { exec: exec.mockClear() }))

it('says that it is ready, and hands a command its arguments as one list', () => {
  const [success, failure] = [vi.fn(), vi.fn()]
  loadOpenTokPlugin().initSession('key', 'id', success, failure)
  expect(exec.mock.calls[0]?.slice(2)).toEqual(['OpenTokPlugin', 'ready', []])
  expect(exec).toHaveBeenLastCalledWith(success, failure, 'OpenTokPlugin', 'initSession', ['key', 'id'])
})

it('only logs an event that nobody has registered for; then the newest registration gets it', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  const [older, newer] = [vi.fn(), vi.fn()]
  const bridge = loadOpenTokPlugin()
  window.OpenTokPlugin?.onSubscriberDidDisconnectFromStreamReceived('early')
  bridge.subscriberDidDisconnectFromStream(older)
  bridge.subscriberDidDisconnectFromStream(newer)
  window.OpenTokPlugin?.onSubscriberDidDisconnectFromStreamReceived('late')
  expect([log.mock.calls.length, older.mock.calls, newer.mock.calls]).toEqual([1, [], [['late']]])
})
