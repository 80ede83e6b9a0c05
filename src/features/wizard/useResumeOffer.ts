import { onBeforeUnmount, watch } from 'vue'
import { notify, type Dismiss } from '@/core/notices/notify'
import { getI18n } from '@/core/sharedInstances'

/**
 * Returns a function that asks whether to go on with the answers of an earlier visit. Its notice closes when the user
 * opens another page of the wizard, or leaves the wizard.
 */
export function useResumeOffer(page: () => number) {
  let close: Dismiss | undefined
  watch(page, () => close?.())
  onBeforeUnmount(() => close?.())

  return function offerToResume(text: string, resume: () => void, startAnew: () => void): void {
    const { t } = getI18n()
    close = notify.info({
      position: 'top-right',
      textColor: 'white',
      icon: 'fi-rr-disk',
      text,
      hideAfter: 30,
      actions: [
        { label: t('generic.yes'), handler: resume },
        { label: t('generic.no'), handler: startAnew },
      ],
    })
  }
}
