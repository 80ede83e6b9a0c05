import { config } from '@/core/config'
import type { SocketMessage } from '@/core/messageSocket'
import { logFailure } from '@/core/notices/tellFailure'
import { sessionToken } from '@/core/personalData'
import { reportDisconnect } from '../videoRequests'
import { networkText, showDisconnectReason } from './ending'
import { parseJson, type DisconnectReason, type Session } from './session'
import { videoText } from './tell'

const BEAT_PAUSE = 6000
const MISSED_BEATS_LIMIT = 5
const NO_COMMUNICATION = 3002

/**
 * Why a session has ended, by the close code of its web socket. "logged in" means that the user has opened the session
 * elsewhere, and "heart attack" means that the connection was lost.
 */
const reasonsByCloseCode: Record<number, DisconnectReason | undefined> = {
  1008: 'logged in',
  ...Object.fromEntries(
    [1001, 1002, 1006, 1011, 1012, 1013, 1014, NO_COMMUNICATION].map((code) => [code, 'heart attack']),
  ),
}

export type MessageHandlers = Record<string, (data: never) => void>

const addressOf = (idApp: string) =>
  `${config.WSOCK_SCHEME}${config.WSOCK_PATH}/pemixWebSocket/${encodeURIComponent(idApp)}` +
  `?explicitAuth=${encodeURIComponent(sessionToken() ?? '')}`

/**
 * Opens the session's socket, and regularly sends a heartbeat. The socket is never reopened: if it is lost, the session
 * ends.
 */
export function initHeartBeatSocket(session: Session, handlers: MessageHandlers, onOpen: () => void): void {
  const socket = new WebSocket(addressOf(session.idApp))
  session.websocket = socket
  let missedHeartbeats = 0
  const heartbeatInterval = setInterval(beat, BEAT_PAUSE)

  function beat() {
    if (missedHeartbeats >= MISSED_BEATS_LIMIT) return endConnection()
    missedHeartbeats += 1
    session.sendWebsocketMessage('heartbeat', '--heartbeat--')
  }

  /** Ends the session without waiting for the "close" event, because a silent server would never confirm it. */
  function endConnection() {
    const reason = 'No comunication with the server!'
    console.warn(`Closing connection. Reason: ${videoText('tooManyMissedHeartbeats')}`)
    socket.onclose = socket.onerror = null
    socket.close(NO_COMMUNICATION, reason)
    onClose({ code: NO_COMMUNICATION, reason })
  }

  function onClose({ code, reason }: { code: number; reason: string }) {
    console.log(`Heartbeat websocket closed, reason: ${reason}`)
    clearInterval(heartbeatInterval)
    if (!session.state.isOver) endWithout(session, code)
  }

  socket.onopen = () => {
    console.log('heartbeat web socket opened !')
    onOpen()
  }
  socket.onmessage = (frame) => {
    const { type = '', data } = parseJson<SocketMessage<never>>(frame.data) ?? {}
    if (type === 'heartbeat') missedHeartbeats = 0
    else if (Object.hasOwn(handlers, type) && !session.state.isOver) handlers[type]?.(data as never)
  }
  // Only the event's type is logged, because the event contains the socket's address, and with it the session's token.
  socket.onerror = ({ type }) => {
    console.error('Web socket error')
    reportDisconnect(session.idApp, `Web socket error, ${type}`).catch(logFailure)
  }
  socket.onclose = onClose
}

/** Ends the session after its web socket was closed. */
function endWithout(session: Session, closeCode: number): void {
  if (closeCode > 1000)
    session.state.reasonForDisconnecting = reasonsByCloseCode[closeCode] ?? 'clientDisconnect'
  if (!session.videoProvider) return showDisconnectReason(session, networkText(), 'generic.yes')
  // Ends the video call. `onSessionDidDisconnect` in `nativeEvents.ts` then ends the session.
  session.disconnect((error) => {
    console.error(error)
    showDisconnectReason(session)
  })
}
