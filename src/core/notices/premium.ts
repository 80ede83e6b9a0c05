import { config } from '@/core/config'
import { getI18n, getStore } from '@/core/sharedInstances'
import { notify } from './notify'

/**
 * Call this before an action that needs a premium account. If the specialist has none, it shows a notice that leads to
 * the store, and returns false.
 */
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
