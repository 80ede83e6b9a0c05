/*
 * Parses the text of each signal and passes the result to the handler for its type, which comes
 * from the close handshake or is defined here.
 */
import type { CloseHandshake } from './closeHandshake'
import { parseJson, type Session } from './session'
import { toast } from './tell'

interface SignalPayload {
  value?: unknown
  muted?: boolean | string
  type?: string
}

/** Returns the function that handles signals from the other participant's page. */
export function createSignalReceiver(session: Session, handshake: CloseHandshake) {
  const handlers: Record<string, (payload: SignalPayload) => unknown> = {
    ...handshake.signals,
    videoTestStarted: () =>
      toast('info', session.isProvider ? 'videoTestStartedSpecialist' : 'videoTestStartedClient'),
    TRACK_MUTE_CHANGED({ muted, type }) {
      // Accepts both true and 'true'. Switching a device back on shows no toast.
      if (String(muted) !== 'true') return
      if (type === 'video') toast('notice', 'partnerDisabledCamera')
      if (type === 'audio') toast('notice', 'partnerDisabledMic')
    },
    appStateNotice({ value }) {
      if (value === 'background') toast('notice', 'partnerPutApplicationBackground', 6)
    },
  }

  return (type: string, text: string) => {
    const payload = parseJson<SignalPayload>(text)
    // `hasOwn` keeps inherited names such as `toString` from being called as handlers. Unknown
    // types and unreadable payloads are only logged.
    if (payload && Object.hasOwn(handlers, type)) handlers[type]?.(payload)
    else console.error(`The signal "${type}" can't be read`)
  }
}
