import EventEmitter from 'eventemitter3'
import type { AcceptedMessage } from '@/types/chatMessage'
import type { HelpRequest } from '@/types/helpRequest'
import type { NotifyOptions } from './notices/notify'

/** Each event with its payload. */
export interface AppEvents {
  /** The notice that was just shown. */
  newUserNotification: [notice: NotifyOptions]
  newUserNotificationClose: [code: string]
  replyMessage: [request: HelpRequest]
  newMessage: []
  chatMessageAccepted: [accepted: AcceptedMessage]
  conversationRead: [partnerId: number]
  messageWebsocketClosed: []
  messageWebsocketReconnected: []
  /** The appointments have changed. */
  reload: []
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

/** Signals between parts of the app that don't know each other. `off` without a handler removes all of them. */
export const eventBus = new EventEmitter<AppEvents>()
