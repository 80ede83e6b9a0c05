import { onUnmounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { eventBus } from '@/core/eventBus'
import { notify, type Dismiss } from '@/core/notices/notify'
import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import { dismissWizard } from './homeRequests'

/** True once the client has closed the notice about the unfinished registration. Then it isn't shown again. */
let isDeclined = false

/** Reminds clients who have started to register as a specialist that they haven't finished. */
export function useWizardNotice(): void {
  const { t } = useI18n()
  let dismiss: Dismiss | undefined
  onUnmounted(() => dismiss?.())

  async function decline() {
    await dismissWizard()
    isDeclined = true
    notify.success({ title: t('generic.infoSaved') })
  }

  function remind() {
    dismiss = notify.info({
      message: t('customer.specialistWizard.continueWizard'),
      icon: 'fi-rr-info',
      position: 'top-right',
      hideAfter: 40,
      actions: [
        {
          label: t('customer.dashboard.continue'),
          icon: 'fi-rr-briefcase',
          handler: () => eventBus.emit('showSpecWizDialog'),
        },
        { label: t('generic.close'), icon: 'fi-rr-cross-small', handler: () => decline().catch(tellFailure) },
      ],
    })
  }

  useStore()
    .dispatch('userInfo/getUserInfo')
    .then(({ wizardStarted }) => wizardStarted && !isDeclined && remind(), logFailure)
}
