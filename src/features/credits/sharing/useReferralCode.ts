import { useI18n } from 'vue-i18n'
import { navigateForRole } from '@/core/navigation/navigation'
import { notify } from '@/core/notices/notify'
import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import type { ShortRole } from '@/core/navigation/roleOfArea'
import { useStore } from '@/store'

/**
 * Returns a function that passes the user's referral code to a callback. Users without a name in their profile have no
 * code, so they are asked to add their name.
 */
export function useReferralCode(role: () => ShortRole) {
  const { t } = useI18n()
  const { getters, dispatch } = useStore()
  const load = () => dispatch('userCredits/getReferralCode')
  load().catch(logFailure)

  function askForName() {
    const roleText = role() === 'prov' ? 'specialist' : 'customer'
    notify.custom({
      message: t(`referral.${roleText}AddYourFirstAndLastname`),
      color: 'secondary',
      textColor: 'white',
      icon: 'fi-rr-id-badge',
      position: 'top-right',
      hideAfter: 10,
      actions: [
        {
          label: t('generic.myProfile'),
          color: 'white',
          handler: () => navigateForRole(role(), '/profile-settings'),
        },
      ],
    })
  }

  return async function withCode(act: (code: string) => unknown) {
    try {
      await load()
    } catch (error) {
      return tellFailure(error)
    }
    const code = getters['userCredits/referralCode']
    if (code) await act(code)
    else askForName()
  }
}
