/*
 * Waits for `chatMessageAccepted` events, which `settle` emits, and shows a notice if one carries
 * a limit. `dismiss` links the two handlers: the first sets it, and the watcher clears it.
 */
import { useQuasar } from 'quasar'
import { watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { formatString } from '@/core/formats/text'
import { openSpecialistProfile, usePemixRoute } from '@/core/navigation/pemixRoute'
import { notify, type Dismiss } from '@/core/notices/notify'
import { useBusEvent } from '@/core/useBusEvent'
import { usePartner } from '../usePartner'

/**
 * Tells the client that the specialist limits free messages. The notice appears only once, until another chat partner
 * is selected.
 */
export function useLimitNotice(): void {
  const { t } = useI18n()
  const { screen } = useQuasar()
  const pemixRoute = usePemixRoute()
  const { partnerId } = usePartner()
  let dismiss: Dismiss | undefined

  useBusEvent('chatMessageAccepted', ({ partnerId: receiver, limit }) => {
    // `dismiss` stays set after the notice has hidden itself, so further messages bring no second
    // one. The receiver can differ from the selected partner, because deliveries continue after
    // the user leaves a chat.
    if (!limit || dismiss || receiver !== partnerId.value) return
    dismiss = notify.custom({
      code: 'MESSAGE_LIMIT_CHAT',
      color: 'secondary',
      textColor: 'white',
      icon: 'fi-rr-info',
      position: screen.gt.sm ? 'top-right' : undefined,
      hideAfter: 15,
      text: formatString(t('messages.dailyLimitInfoMsg'), limit.id),
      actions: [
        {
          label: t('public.specialistProfile.buy'),
          handler: () => openSpecialistProfile(pemixRoute, limit.data),
        },
        { label: t('generic.close') },
      ],
    })
  })

  watch(partnerId, () => {
    dismiss?.()
    dismiss = undefined
  })
}
