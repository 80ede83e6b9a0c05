import { getI18n, getStore } from '@/core/sharedInstances'
import { notify } from './notify'
import { tellFailure } from './tellFailure'

/** Asks the user to confirm their e-mail address, and offers to send the confirmation mail again. */
export function invalidEmailNotify(email: string): void {
  const { t } = getI18n()
  const regenerate = () =>
    getStore()
      .dispatch('userInfo/resendActivationCode')
      .then(() => notify.success({ text: t('bookingWizard.validationEmailSent') }), tellFailure)
  notify.info({
    text: t('bookingWizard.validateEmailAddress', { email }),
    position: 'top-right',
    textColor: 'white',
    icon: 'fi-rr-at',
    progress: true,
    hideAfter: 10,
    actions: [{ label: t('bookingWizard.regenerate'), handler: regenerate }, { label: t('generic.close') }],
  })
}
