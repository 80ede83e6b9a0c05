import { eventBus } from '@/core/eventBus'
import { askConfirmation } from '@/core/notices/confirmation'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import { apiPath } from '@/core/requests/apiPath'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { get } from '@/core/requests/services'
import type { Appointment } from '@/types/appointment'
import { tellChangeFailure } from './tellChangeFailure'

interface Change<Outcome> {
  question: string
  isDeletion?: boolean
  persistent?: boolean
  /** The translation key of the button that keeps everything as it is. By default, it is "Cancel". */
  cancel?: string
  path: string
  reason?: string
  /** The translation key of the notice that is shown after a success. */
  success: string
  outcome: Outcome
  /** Leaves out the general notice "Error" after a failure. */
  failsQuietly?: boolean
}

const t = (key: string, values: Record<string, string> = {}) => getI18n().t(key, values)

/**
 * Sends a change after the user has confirmed it. After a success, it reloads the lists and returns `change.outcome`.
 * Otherwise, it returns undefined.
 */
async function confirmThenCall<const Outcome>(change: Change<Outcome>): Promise<Outcome | undefined> {
  const { question, isDeletion, persistent, cancel, path, reason } = change
  dismissRequestFailure()
  if (!(await askConfirmation(question, { isDeletion, persistent, cancel }))) return
  try {
    await get('PEMIX_V2', path, { params: { reason } })
    notify.success({ text: t(change.success) })
    eventBus.emit('reload')
    return change.outcome
  } catch (error) {
    if (!change.failsQuietly) hint.error({ title: t('generic.error.label') })
    tellChangeFailure(error)
  }
}

export const regenerateOfflineToken = (id: string) =>
  confirmThenCall({
    question: `${t('appCalendar.areYouSureYouWantTo')} ${t('analytics.regenerateOfflineToken')}?`,
    path: apiPath`/appointment/${id}/regenerateOfflineToken`,
    success: 'appointments.successfullyValidationCode',
    outcome: true,
  })

export const deleteAppointment = (id: string, reason: string) =>
  confirmThenCall({
    question: t('appCalendar.confirmDeleteMeeting'),
    isDeletion: true,
    persistent: true,
    cancel: 'generic.no',
    path: apiPath`/appointment/${id}/delete`,
    reason,
    success: 'appointments.appointmentDeleted',
    outcome: 'DELETED',
  })

const cancelQuestions: Record<string, string> = {
  cust: 'appCalendar.confirmCancelMeetingCustomer',
  prov: 'appCalendar.confirmCancelMeetingProvider',
}

export const cancelAppointment = (id: string, role: string, reason: string) =>
  confirmThenCall({
    question: t(cancelQuestions[role] ?? 'appCalendar.confirmCancelMeetingAdmin'),
    persistent: true,
    // A "Cancel" button would seem to cancel the appointment.
    cancel: 'generic.no',
    path: apiPath`/appointment/${id}/cancelAppointment`,
    reason,
    success: 'appointments.appointmentCanceled',
    outcome: 'CANCELED',
  })

export const approveNewTime = (id: string, role: string) =>
  confirmThenCall({
    question: t('appointments.confirmApproveAppointment'),
    path: apiPath`/appointment/${id}/${role}/approveNewTime`,
    success: 'appointments.appointmentNewTimeApproved',
    outcome: 'BOOKED',
  })

export const rejectTime = ({ id, reason }: { id: string; reason: string }) =>
  confirmThenCall({
    question: t('appointments.confirmRejectAppointment'),
    cancel: 'generic.no',
    path: apiPath`/appointment/${id}/rejectNewTime`,
    reason,
    success: 'appointments.appointmentNewTimeRejected',
    // `true` stands for a status that isn't known yet, because the back end decides on it. The lists show it after they
    // reload.
    outcome: true,
    failsQuietly: true,
  })

/** Turns a session at the office into a video session, or the other way round. */
export function changeSessionType({ id, sessionTypeCode }: Appointment) {
  const newType = sessionTypeCode.toLowerCase() === 'offline' ? 'Online' : 'Offline'
  return confirmThenCall({
    question: t('appointments.confirmChangeSessionTypeTo', { newType }),
    path: apiPath`/appointment/${id}/changeSessionType`,
    success: 'generic.success',
    outcome: newType,
  })
}
