import type { HelpRequest } from '@/types/helpRequest'
import { joinAppointment } from '@/core/navigation/appointmentPages'
import { formatDateValue } from '@/core/formats/dates'
import { eventBus } from '../eventBus'
import { helpNoticeCode } from '@/core/notices/notificationsHelper'
import { notify, type Dismiss, type NotifyOptions } from '@/core/notices/notify'
import { getI18n } from '../sharedInstances'
import { formatString } from '@/core/formats/text'

/** What the back end tells a specialist whose session can begin. */
export interface StartableAppointment {
  appUuid: string
  startDate: number
  clientName?: string
}

const text = (key: string) => getI18n().t(key)

/** Other screens learn of these notices too: the specialist's home offers to join from there. */
function announce(notice: NotifyOptions): Dismiss {
  eventBus.emit('newUserNotification', notice)
  return notify.custom(notice)
}

/** It stays until it is closed, or until the message has been read. */
export function showChatMessage(sender: string, senderId: number): void {
  const onRead = (partnerId: number) => partnerId === senderId && dismiss()
  eventBus.on('conversationRead', onRead)
  const dismiss = notify.info({
    onDismiss: () => eventBus.off('conversationRead', onRead),
    permanent: true,
    title: text('generic.infoNewMessage'),
    text: `${text('messages.infoNewMessageOnMessages')} ${sender}`,
  })
}

export function showValidationRequest(from: string): void {
  notify.info({
    title: text('generic.infoNewMessage'),
    text: `${text('generic.infoNewValidationFrom')} ${from}`,
  })
}

export function showNewSpecialist(from: string): void {
  notify.info({
    permanent: true,
    title: text('generic.newProvider'),
    text: `${text('generic.newInactiveProvider')} \n${from}`,
  })
}

/** It goes with its request. Two clients of one name each have their own. */
export function showHelpRequest(request: HelpRequest, reject: () => void): void {
  const code = helpNoticeCode(request.proSearchID)
  const onClose = (closed: string) => closed === code && dismiss()
  eventBus.on('newUserNotificationClose', onClose)
  const dismiss = announce({
    onDismiss: () => eventBus.off('newUserNotificationClose', onClose),
    code,
    group: code,
    color: 'info',
    timeout: 120,
    closeBtn: text('generic.close'),
    message: `${request.clientName ?? ''} ${text('generic.needsYourHelp')}`,
    caption: request.message,
    actions: [
      {
        label: text('generic.reply'),
        color: 'white',
        handler: () => void eventBus.emit('replyMessage', request),
      },
      {
        label: text('appointments.reject'),
        color: 'white',
        handler() {
          reject()
          eventBus.emit('newUserNotificationClose', code)
        },
      },
    ],
  })
}

const appointmentNotice = { icon: 'fi-rr-calendar-lines', textColor: 'white' }

export function showClientJoin(appointmentId: string): void {
  showJoin(text('appointments.newAppReady'), () => joinAppointment(appointmentId))
}

export function showSpecialistJoin({ appUuid, startDate, clientName }: StartableAppointment): void {
  const message = formatString(
    text('appointments.newAppReadyInfo'),
    clientName,
    formatDateValue(startDate, 'HH:mm'),
  )
  showJoin(message, () => joinAppointment(appUuid, true))
}

function showJoin(message: string, handler: () => void): void {
  announce({
    ...appointmentNotice,
    code: 'JOIN_NOTIFICATION',
    color: 'info',
    timeout: 120,
    closeBtn: text('generic.close'),
    message,
    // Whoever stays to finish a text can still join afterwards.
    actions: [{ label: text('appointments.join'), color: 'white', handler, noDismiss: true }],
  })
}

/** On the appointments page the list itself shows the new appointment, so there only the event is raised. */
export function showBookNow(isNew: boolean, handler: () => void): void {
  const notice: NotifyOptions = {
    ...appointmentNotice,
    code: 'BOOK_NOTIFICATION',
    color: 'secondary',
    hideAfter: 30,
    closeBtn: text('generic.close'),
    message: text(isNew ? 'messages.newPrivateApp' : 'appointments.bookPrivateApp'),
    actions: [{ label: text('appointments.book'), color: 'white', handler }],
  }
  if (window.location.href.includes('appointments')) eventBus.emit('newUserNotification', notice)
  else announce(notice)
}

export function showSent(key: string): void {
  notify.success({ title: text('generic.success'), text: text(key) })
}
