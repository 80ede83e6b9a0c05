import { reactive } from 'vue'
import { reportError } from '@/core/monitoring/errorMonitoring'
import type { VideoBridge } from '@/plugins/openTokPlugin'
import type { Party } from '@/types/videoSession'

export type DisconnectReason = 'autoEnd' | 'agreed' | 'heart attack' | 'logged in' | 'clientDisconnect'

export type SignalType = 'closeAppRequest' | 'closeAppAnswer' | 'TRACK_MUTE_CHANGED' | 'appStateNotice'

export const ignore = () => {}

/**
 * Creates what all parts of the page share: the session's data and state, and functions that send messages to the back
 * end and to the other participant.
 */
export function createSession(idApp: string, isProvider: boolean) {
  const session = {
    idApp,
    isProvider,
    party: (isProvider ? 'provider' : 'customer') as Party,
    websocket: undefined as WebSocket | undefined,
    /** The phone's video plugin. It is set when the call is about to start. */
    videoProvider: undefined as VideoBridge | undefined,
    /** The types of all statuses that the other participant has sent in the last ten seconds. */
    partnerStatusReceived: new Set<string>(),

    state: reactive({
      conferenceJoined: false,
      partnerConnected: false,
      reasonForDisconnecting: null as DisconnectReason | null,
      /** Whether the session has ended for this user. Events that arrive later are ignored. */
      isOver: false,
      isLeaving: false,
      sessionConnected: false,
      showRateAppointment: false,
      showTagAppointment: false,
    }),

    /** Returns false if the socket isn't open. Then the message isn't sent. */
    sendWebsocketMessage(type: string, data: unknown): boolean {
      if (session.websocket?.readyState !== WebSocket.OPEN) return false
      session.websocket.send(JSON.stringify({ type, data }))
      return true
    },

    /** Sends an event to the back end, which keeps a record of the session. */
    recordStreamEvent(
      event: { info: string } | { stream: 'audio' | 'video' | 'foreground'; on: boolean },
    ): void {
      session.sendWebsocketMessage('recordStreamEvent', { ...event, appUuid: idApp })
    },

    /** Sends a signal to the other participant's page through the video plugin. */
    signal(type: SignalType, payload: string | object): void {
      const fields = typeof payload === 'string' ? { value: payload } : payload
      const text = JSON.stringify({ ...fields, isProvider })
      session.videoProvider?.signalWithType(type, text, ignore, reportNative(`signal ${type}`))
    },

    disconnect(onFailure: (error: unknown) => void = reportNative('disconnect')): void {
      session.videoProvider?.disconnect(ignore, onFailure)
    },
  }
  return session
}

export type Session = ReturnType<typeof createSession>

/** Returns a callback that reports an error of the video plugin. */
export const reportNative = (what: string) => (failure: unknown) => {
  const error = new Error(`Video session, ${what}: ${JSON.stringify(failure)}`)
  console.error(error)
  reportError(error)
}

export function parseJson<Value>(text: unknown): Value | undefined {
  try {
    return JSON.parse(String(text)) ?? undefined
  } catch {
    return undefined
  }
}
