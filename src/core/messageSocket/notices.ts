import { joinAppointment } from '@/core/navigation/appointmentPages'
import { formatDateValue } from '@/core/formats/dates'
import { eventBus } from '../eventBus'
import { announce } from '@/core/notices/announce'
import { notify, type NotifyOptions } from '@/core/notices/notify'
import { getI18n } from '../sharedInstances'
import { formatString } from '@/core/formats/text'

/** An appointment whose video session can start, as the back end sends it to the specialist. */
export interface StartableAppointment {
  appUuid: string
  startDate: number
  clientName?: string
}

const text = (key: string) => getI18n().t(key)

/** Tells the user about a new chat message. The notice stays until the user closes it or reads the message. */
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
    // If the page has unsaved text, the button first asks whether to leave the page. `noDismiss` keeps the notice open,
    // so that a user who stays can still join later.
    actions: [{ label: text('appointments.join'), color: 'white', handler, noDismiss: true }],
  })
}

/**
 * Asks a client to book the appointment that a specialist has created for them. On the appointments page no notice is
 * shown, because the client can book it from the list there.
 */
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
