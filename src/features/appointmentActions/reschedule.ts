import { config } from '@/core/config'
import { formatDateValue } from '@/core/formats/dates'
import { askConfirmation } from '@/core/notices/confirmation'
import { hint } from '@/core/notices/hint'
import { notify } from '@/core/notices/notify'
import {
  dismissRequestFailure,
  errorBody,
  statedReason,
  translatedReason,
} from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'
import { post } from '@/core/requests/services'
import { tellChangeFailure } from './tellChangeFailure'

interface Proposal {
  id: string
  /** A `Date` is sent as an ISO string. */
  startDate: Date | number
}

const ways = {
  cust: { action: 'proposeNewTime', success: 'appCalendar.rescheduleClientProposalSucceded', mark: '[PNT]' },
  prov: { action: 'reschedule', success: 'appCalendar.rescheduleSpecialistProposalSucceded', mark: '[RA]' },
}

/**
 * Proposes `sd` as the appointment's new start. Rejects with "cancel" if the user declines. If the request fails, shows
 * a notice and rejects without a value.
 */
export async function rescheduleAppointment(
  { id, sd }: { id: string; sd: Date | number },
  role: string,
): Promise<Proposal> {
  const { t } = getI18n()
  const proposal = { id, startDate: sd }
  const { action, success, mark } = ways[role === 'cust' ? 'cust' : 'prov']
  const when = formatDateValue(sd, 'dddd, DD MMMM, HH:mm')
  await goAhead(`${t('appointments.confirmRescheduleAppointment')}\n${when}`)

  try {
    // If the new time is refused (status 400), the `catch` below tells the user why, instead of the usual notice.
    await post('PEMIX_V2', `/appointment/action/${action}`, proposal, { suppressNotifyErrors: [400] })
    notify.success({ text: t(success) })
    return proposal
  } catch (error) {
    const refusal = errorBody(error)
    if (role !== 'cust' && refusal.errorCode === config.constants.errorCodes.RESCHEDULE_WITH_CONFLICTS) {
      return overrideConflicts(proposal, statedReason(refusal) ?? '')
    }
    const reason = translatedReason(refusal) ?? statedReason(refusal)
    hint.error({ title: t('generic.error.label'), text: reason && `${mark}: ${reason}` })
    return fail(error)
  }
}

async function overrideConflicts(proposal: Proposal, conflicts: string): Promise<Proposal> {
  await goAhead(`${getI18n().t('appCalendar.confirmRescheduleMeetingInterval')} ${conflicts}`)
  await post('PEMIX_V2', '/appointment/action/confirmReschedule', proposal).catch(fail)
  return proposal
}

async function goAhead(question: string): Promise<void> {
  dismissRequestFailure()
  if (!(await askConfirmation(question))) return Promise.reject('cancel')
}

function fail(error: unknown): Promise<never> {
  tellChangeFailure(error)
  return Promise.reject()
}
