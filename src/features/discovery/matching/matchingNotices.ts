import { areaAt } from '@/core/navigation/page'
import { notify } from '@/core/notices/notify'
import { TransportError } from '@/core/requests/request'
import { getI18n, getStore } from '@/core/sharedInstances'
import { tellFailure } from '@/core/notices/tellFailure'

/** Specialists answer by e-mail too, so the address must be the client's own. */
export function askForValidation(email: string): void {
  const { t } = getI18n()
  notify.info({
    position: 'top-right',
    textColor: 'white',
    icon: 'fi-rr-at',
    text: t('bookingWizard.validateEmailAddress', { email }),
    progress: true,
    hideAfter: 10,
    actions: [
      { label: t('bookingWizard.regenerate'), handler: () => void sendValidation() },
      { label: t('generic.close') },
    ],
  })
}

async function sendValidation(): Promise<void> {
  try {
    await getStore().dispatch('userInfo/resendActivationCode')
    notify.success({ text: getI18n().t('bookingWizard.validationEmailSent') })
  } catch (error) {
    tellFailure(error)
  }
}

export const tellNobodyFits = () =>
  notify.notice({ text: getI18n().t('customer.matching.noSpecialistsMeetingCriteria') })

export const tellServerError = () => notify.error({ text: getI18n().t('generic.serverError') })

/** The domain has no more specialists for this client. */
export const isLimitReached = (error: unknown) => error instanceof TransportError && error.status === 403

export function tellLimit(): void {
  const { t, locale } = getI18n()
  notify.notice({
    text: t('customer.matching.maxNumberOfRequestsReached'),
    freeMeeting: `/${areaAt() ?? locale.value}/free-meeting`,
  })
}

/** Refusals with a reason have been shown by the request function. */
export function tellMatchFailure(error: unknown): void {
  if (isLimitReached(error)) tellLimit()
  else if (error instanceof TransportError) tellServerError()
}
