import { config } from '@/core/config'
import { getI18n, getStore } from '@/core/sharedInstances'
import { notify } from './notify'

/** Stands before a premium action. Without premium it tells the specialist where to get it. */
export function checkPremium(): boolean {
  if (getStore().getters['userInfo/userHasPremium']) return true
  const { t } = getI18n()
  notify.info({
    title: t('generic.info'),
    text: t('generic.thisActionNeedsPremium'),
    learnMore: config.SPA_PATHS().provider.store,
  })
  return false
}
