import { reactive } from 'vue'
import { reportError } from '@/core/monitoring/errorMonitoring'
import type { VideoBridge } from '@/plugins/openTokPlugin'
import type { Party } from '@/types/videoSession'

export type DisconnectReason = 'autoEnd' | 'agreed' | 'heart attack' | 'logged in' | 'clientDisconnect'

export type SignalType = 'closeAppRequest' | 'closeAppAnswer' | 'TRACK_MUTE_CHANGED' | 'appStateNotice'

export const ignore = () => {}

/** What all parts of the page share: whose session it is, how it stands, and the two ways to the partner. */
export function createSession(idApp: string, isProvider: boolean) {
  const session = {
    idApp,
    isProvider,
    party: (isProvider ? 'provider' : 'customer') as Party,
    websocket: undefined as WebSocket | undefined,
    /** There once the page listens to the native side. */
    videoProvider: undefined as VideoBridge | undefined,
    /** The types of the partner's statuses of the last ten seconds. */
    partnerStatusReceived: new Set<string>(),

    state: reactive({
      conferenceJoined: false,
      partnerConnected: false,
      reasonForDisconnecting: null as DisconnectReason | null,
      /** The user has been told of the end, or the page is leaving. Nothing that arrives afterwards is news. */
      isOver: false,
      isLeaving: false,
      sessionConnected: false,
      showRateAppointment: false,
      showTagAppointment: false,
    }),

    /** Tells whether it went out: with the socket not open, it is dropped. */
    sendWebsocketMessage(type: string, data: unknown): boolean {
      if (session.websocket?.readyState !== WebSocket.OPEN) return false
      session.websocket.send(JSON.stringify({ type, data }))
      return true
    },

    /** For the back end's records. */
    recordStreamEvent(
      event: { info: string } | { stream: 'audio' | 'video' | 'foreground'; on: boolean },
    ): void {
      session.sendWebsocketMessage('recordStreamEvent', { ...event, appUuid: idApp })
    },

    /** Goes to the partner's page through the video session. */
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

/** The callback for a failure of the native side. */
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
