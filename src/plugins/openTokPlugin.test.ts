import { beforeEach, expect, it, vi } from 'vitest'
import { loadOpenTokPlugin } from './openTokPlugin'

const exec = vi.fn()
beforeEach(() => void vi.stubGlobal('cordova', { exec: exec.mockClear() }))

it('tells the native side that it is ready, and passes the arguments of a command as one list', () => {
  const [success, failure] = [vi.fn(), vi.fn()]
  loadOpenTokPlugin().initSession('key', 'id', success, failure)
  expect(exec.mock.calls[0]?.slice(2)).toEqual(['OpenTokPlugin', 'ready', []])
  expect(exec).toHaveBeenLastCalledWith(success, failure, 'OpenTokPlugin', 'initSession', ['key', 'id'])
})

it('logs an event that has no handler yet, and otherwise calls the latest handler', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  const [older, newer] = [vi.fn(), vi.fn()]
  const bridge = loadOpenTokPlugin()
  window.OpenTokPlugin?.onSubscriberDidDisconnectFromStreamReceived('early')
  bridge.subscriberDidDisconnectFromStream(older)
  bridge.subscriberDidDisconnectFromStream(newer)
  window.OpenTokPlugin?.onSubscriberDidDisconnectFromStreamReceived('late')
  expect([log.mock.calls.length, older.mock.calls, newer.mock.calls]).toEqual([1, [], [['late']]])
})
