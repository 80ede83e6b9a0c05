import EventEmitter from 'eventemitter3'
import type { AcceptedMessage } from '@/types/chatMessage'
import type { HelpRequest } from '@/types/helpRequest'
import type { NotifyOptions } from './notices/notify'

/** Maps each event's name to the arguments of its handlers. */
export interface AppEvents {
  /**
   * Sent when there is a notice for the user, so that the open screen can react, too. For example, the specialist's
   * home then shows a button to join the session.
   */
  newUserNotification: [notice: NotifyOptions]
  newUserNotificationClose: [code: string]
  replyMessage: [request: HelpRequest]
  /** A notice has told the user about a new chat message. */
  newMessage: [senderName: string]
  chatMessageAccepted: [accepted: AcceptedMessage]
  conversationRead: [partnerId: number]
  messageWebsocketClosed: []
  messageWebsocketReconnected: []
  /** Asks the open screens to load their data again, for example because an appointment has changed. */
  reload: []
  /** Asks the phone to save this file, and to open it in another app. */
  openFile: [file: Blob, name: string]
  loadAppsStart: []
  loadAppsEnd: []
  openLogin: []
  openSignup: [fromMenu?: boolean]
  openChangePasswordDialog: []
  openSpecialistAudit: []
  openDlgProactiveNotifications: []
  showReferralWidget: []
  showSpecWizDialog: []
  keyboardWillShow: []
  keyboardDidShow: []
}

/**
 * Sends events between parts of the app that don't import each other. `off(name)` without a handler removes all
 * handlers of that event.
 */
export const eventBus = new EventEmitter<AppEvents>()
