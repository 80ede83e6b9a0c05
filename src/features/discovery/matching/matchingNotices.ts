import { areaAt } from '@/core/navigation/page'
import { notify } from '@/core/notices/notify'
import { TransportError } from '@/core/requests/transport'
import { getI18n } from '@/core/sharedInstances'

export const tellNobodyFits = () =>
  notify.notice({ text: getI18n().t('customer.matching.noSpecialistsMeetingCriteria') })

export const tellServerError = () => notify.error({ text: getI18n().t('generic.serverError') })

/** Status 403 means that the client has asked for a specialist too many times. */
export const isLimitReached = (error: unknown) => error instanceof TransportError && error.status === 403

export function tellLimit(): void {
  const { t, locale } = getI18n()
  notify.notice({
    text: t('customer.matching.maxNumberOfRequestsReached'),
    freeMeeting: `/${areaAt() ?? locale.value}/free-meeting`,
  })
}

/** Shows a message after a failed request. For status 400 and 500, `sendApiRequest` has already shown one. */
export function tellMatchFailure(error: unknown): void {
  if (isLimitReached(error)) tellLimit()
  else if (error instanceof TransportError) tellServerError()
}
