import type {
  answerHelpRequest,
  rejectAllHelpRequests,
  showHelpRequest,
} from '@/core/notices/helpRequestNotices'
import type { SocketMessage } from './connection'
import type { StartableAppointment } from './notices'

export type Receiver = (message: SocketMessage) => void

/** The WebSocket connection over which the back end sends news to a signed-in user, such as chat messages. */
export interface MessageSocket {
  /** Opens the connection, unless it is already open. */
  init(): void
  /** Sends a text. If the connection is lost, this tries once more after five seconds, and then gives up. */
  send(text: string): void
  /** Whether the connection has worked before, but isn't open now. */
  isLost(): boolean
  /** Calls the receiver for every message. A later receiver with the same key replaces it. */
  addCallBack(key: string, receiver: Receiver): void
  /** Whether the user wants notices of new chat messages. */
  getShowNotification(): boolean
  setShowNotification(isWanted: boolean): void
  respondToNotification: typeof answerHelpRequest
  removeAll: typeof rejectAllHelpRequests
  addProactiveSearchNotification: typeof showHelpRequest
  showJoinNotification(appointmentId: string, role: 'client'): void
  showJoinNotification(appointment: StartableAppointment, role: 'specialist' | 'admin'): void
  /**
   * Offers to book an appointment. Returns false and shows nothing if the user is a specialist, or is already booking
   * it.
   */
  showBookNowNotification(appUuid: string, specialist: string, isNew: boolean): boolean
}
