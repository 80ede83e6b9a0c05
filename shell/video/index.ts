/*
 * Keeps at most one call and passes the app's commands to it. The options from `config` are handed
 * over when `initSession` creates the call, so later ones apply to the next call.
 */
import type { VideoCommands, VideoViewOptions } from '@/plugins/openTokPlugin'
import { createCall, type Call } from './call'
import { raise } from './raise'

let look: Partial<VideoViewOptions> = {}
let call: Call | undefined

function current(): Call {
  if (!call) throw 'There is no session.'
  return call
}

function onEnd() {
  // Cleared before the event, so that its handler can open another session at once.
  call = undefined
  raise('SessionDidDisconnect')
}

/** The browser's version of the phone's video plugin. It uses WebRTC, so two windows can hold a real call. */
export const videoService: { [Name in keyof VideoCommands]: (...args: VideoCommands[Name]) => unknown } & {
  ready(): void
} = {
  ready() {},
  config: (options) => void (look = options),
  initSession(_apiKey, sessionId) {
    if (call) throw 'A session is open already.'
    call = createCall(sessionId, look, onEnd)
    return call.askForDevices()
  },
  sessionConnect: (token) => current().connect(token),
  publish: () => current().publish(),
  subscribe: (streamId) => current().subscribe(streamId),
  unsubscribe: () => current().unsubscribe(),
  // Doesn't throw without a session, since a call can also end by itself, for instance when its
  // socket closes.
  disconnect: () => call?.end(),
  signalWithType: (type, text) => current().signal(type, text),
}
