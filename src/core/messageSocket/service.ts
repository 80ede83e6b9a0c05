import type { HelpRequest } from '@/types/helpRequest'
import type { SocketMessage } from './connection'
import type { StartableAppointment } from './notices'

export type Receiver = (message: SocketMessage) => void
export type HelpRequestId = HelpRequest['proSearchID']

/** The live connection over which the back end tells a signed-in user what happens. */
export interface MessageSocket {
  /** Opens the connection, unless it stands. */
  init(): void
  /** Sends now or, while the connection is lost, once more after five seconds. */
  send(text: string): void
  /** Whether a connection that stood is gone and not yet back. */
  isLost(): boolean
  /** Hands every message to the receiver; a later one with the same key takes its place. */
  addCallBack(key: string, receiver: Receiver): void
  /** Whether the user wants notices of new chat messages. */
  getShowNotification(): boolean
  setShowNotification(isWanted: boolean): void
  /** Answers a client's request for help; an empty text rejects it. Both tell the user how it went, and give false for a failure. */
  respondToNotification(id: HelpRequestId, text: string): Promise<boolean>
  removeAll(ids: HelpRequestId[]): Promise<boolean>
  addProactiveSearchNotification(request: HelpRequest): void
  showJoinNotification(appointmentId: string, role: 'client'): void
  showJoinNotification(appointment: StartableAppointment, role: 'specialist' | 'admin'): void
  /** False when there is nothing to tell: to a specialist, or while that appointment is being booked. */
  showBookNowNotification(appUuid: string, specialist: string, isNew: boolean): boolean
}
