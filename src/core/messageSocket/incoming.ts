/*
 * Turns messages from the back end into notices, store updates and events on the bus.
 * `createHandlers` returns a table keyed by message type, and the message socket calls the
 * matching entry with the message's `data` and then the whole message. The handlers reach the
 * socket through a getter, because it is assembled only after this table.
 */
import type { LiveMessage } from '@/types/chatMessage'
import type { HelpRequest } from '@/types/helpRequest'
import { eventBus } from '../eventBus'
import { notificationsHelper, showHelpRequest } from '@/core/notices/helpRequestNotices'
import { isVideoPage } from '@/core/navigation/page'
import { roleOfArea } from '@/core/navigation/roleOfArea'
import { logFailure } from '@/core/notices/tellFailure'
import { getStore } from '../sharedInstances'
import {
  showChatMessage,
  showNewSpecialist,
  showValidationRequest,
  type StartableAppointment,
} from './notices'
import type { MessageSocket } from './service'

interface BookableAppointment {
  /** The appointment's id, or "none". Without an id, the notice leads to the list of appointments. */
  appID: string
  specialistUrl: string
}

/**
 * The messages from the back end that are handled here: each type with its `data`. Screens handle other types
 * themselves, with `addCallBack`.
 */
interface Incoming {
  sendMessage: LiveMessage | undefined
  newPrivateAppointmentAdded: BookableAppointment
  bookAppointment: BookableAppointment | Record<string, never>
  validReq: { from: string }
  wizCompleted: { from: string }
  level_0_proactiveSearch_notification: HelpRequest
  proactiveSearchFinished: HelpRequest['proSearchID']
  joinAppointment: string
  startAppointment: string
  appStatusUpdated: undefined
}

type Handlers = {
  [Type in keyof Incoming]: (data: Incoming[Type], message: { type: Type } & StartableAppointment) => void
}

/** Handles the messages that matter on every screen, such as a new chat message. */
export function createHandlers(socket: () => MessageSocket): Handlers {
  // On a video page the user sees neither the notice nor a reload, but the store still learns
  // which appointment can be joined.
  function becomeJoinable(appointment: string, show: () => void): void {
    if (!isVideoPage()) {
      show()
      eventBus.emit('reload')
    }
    getStore().commit('appointments/setCanJoinAppointmentUuid', appointment)
  }

  return {
    sendMessage(message) {
      // A message without data, or one the user sent, ends here, before the unread count is
      // refreshed.
      if (!message || message.myOwnMessage) return
      getStore().dispatch('userInfo/recountNewMessages', roleOfArea()).catch(logFailure)
      const openChat = getStore().state.messages.selectedUserToMessage.id
      // The count above is refreshed in any case. This check only holds back the notice and the
      // event, if notices are off or the sender's chat is open. `Number` makes the ids "4" and 4
      // equal.
      if (!socket().getShowNotification() || Number(openChat) === Number(message.id)) return
      // Without a `fromName`, the name is the part after the semicolon: "4;Ion" gives "Ion".
      const sender = message.fromName || message.sender?.split(';')[1] || ''
      showChatMessage(sender, Number(message.id))
      eventBus.emit('newMessage', sender)
    },
    newPrivateAppointmentAdded({ appID, specialistUrl }) {
      socket().showBookNowNotification(appID, specialistUrl, true)
    },
    bookAppointment({ appID, specialistUrl }) {
      // An empty object has no `appID`, so nothing is offered. The id "none" passes, and its
      // notice leads to the list.
      if (appID && !isVideoPage()) socket().showBookNowNotification(appID, specialistUrl, false)
    },
    validReq: ({ from }) => showValidationRequest(from),
    wizCompleted: ({ from }) => showNewSpecialist(from),
    level_0_proactiveSearch_notification(request) {
      setTimeout(() => showHelpRequest(request), 1000)
    },
    proactiveSearchFinished: notificationsHelper.removeNotification,
    joinAppointment(id) {
      becomeJoinable(id, () => socket().showJoinNotification(id, 'client'))
    },
    startAppointment(id, appointment) {
      // The specialist's notice needs the start date and the client's name, which are beside
      // `data` in the message, so the whole message is passed on.
      becomeJoinable(id, () => socket().showJoinNotification(appointment, 'specialist'))
    },
    appStatusUpdated: () => void eventBus.emit('reload'),
  }
}
