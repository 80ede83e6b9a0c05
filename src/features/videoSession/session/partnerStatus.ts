/*
 * Exchanges short statuses between the pages of both participants through the session's web
 * socket. Incoming ones can mark the partner as connected, show a toast or trigger an answer, and
 * their types are remembered in the session for a while.
 */
import { parseJson, type Session } from './session'
import { toast } from './tell'

type StatusType =
  | 'partnerPreparing'
  | 'partnerJoining'
  | 'videoProvider'
  | 'customerJoining'
  | 'providerJoining'
  | 'partnerPermissionDeniedCamera'
  | 'partnerPermissionDeniedMic'

interface PartnerStatus {
  type: StatusType
  name?: string
}

const REMEMBERED_FOR = 10_000

/**
 * JSON leaves out an undefined `name`, so only a `videoProvider` status carries one.
 */
const statusData = ({ idApp, party }: Session, type: StatusType) => ({
  id: idApp,
  party,
  message: JSON.stringify({ type, name: type === 'videoProvider' ? 'openTok' : undefined }),
})

/** Sends a status to the back end, which passes it on to the other participant's page. */
export function sendPartnerStatus(session: Session, type: StatusType): void {
  session.sendWebsocketMessage('partnerStatus', statusData(session, type))
}

export function answerAppDetails(session: Session): void {
  const data = statusData(session, session.isProvider ? 'customerJoining' : 'providerJoining')
  session.sendWebsocketMessage('partnerStatus', data)
  session.sendWebsocketMessage('appDetails', data)
}

export function onPartnerStatus(session: Session, data?: { message?: string }): void {
  // A missing or unreadable message gives undefined and is ignored.
  const status = parseJson<PartnerStatus>(data?.message)
  if (!status) return
  const { type, name } = status
  const { state, partnerStatusReceived } = session

  if (type === 'partnerPreparing' || type === 'partnerJoining') state.partnerConnected = true
  if (type === 'partnerPreparing') toast('info', type)
  if (type === 'partnerPermissionDeniedCamera' || type === 'partnerPermissionDeniedMic')
    toast('info', type, 15)
  if (type === 'videoProvider') {
    console.log(`Partner video provider is ${name}`)
    // A repeated status gets no answer. Otherwise, the pages of both participants would answer each other forever.
    if (!partnerStatusReceived.has(type)) sendPartnerStatus(session, type)
  }

  // Has to follow the check above, or even a first status would count as repeated. Page A sends
  // `videoProvider`, B answers, A answers once more, and B, which still remembers the type, stays
  // silent.
  partnerStatusReceived.add(type)
  setTimeout(() => partnerStatusReceived.delete(type), REMEMBERED_FOR)
}
