import { notify, type Dismiss } from '@/core/notices/notify'
import { getI18n } from '@/core/sharedInstances'

/** Asks whether to go on with the answers of an earlier visit. */
export function offerToResume(text: string, resume: () => void, startAnew: () => void): Dismiss {
  const { t } = getI18n()
  return notify.info({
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
