import { useI18n } from 'vue-i18n'
import { loadingOverlay } from '@/core/loadingOverlay'
import { notify } from '@/core/notify'
import { usePemixRoute } from '@/core/pemixRoute'
import { TransportError } from '@/core/request'
import { startBooking } from '@/core/startBooking'
import type { BookableItem } from './bookable'
import type { ProfilePage } from './useSpecialistProfile'

/** Takes the client to the booking page, if this client may book this specialist. */
export function useBookingStart(page: ProfilePage) {
  const { t } = useI18n()
  const pemixRoute = usePemixRoute()

  /** Whatever the back end replies, the request has its own notice. */
  function tellOfLostConnection(error: unknown): undefined {
    if (error instanceof TransportError && !error.response) notify.error({ text: t('generic.serverError') })
  }

  return async function book(item: BookableItem | { id: string }) {
    loadingOverlay.show()
    const details = await page.getDetails().catch(tellOfLostConnection)
    loadingOverlay.hide()
    if (!details) return
    if (!details.canBookFrom) {
      notify.notice({ title: t('generic.notice'), text: t('appointments.cantBookFromThisSpecialist') })
      return
    }
    startBooking(pemixRoute, {
      pemixUrl: page.pemixUrl,
      specialistId: page.profile.profileID,
      ...choiceOf(item),
    })
  }
}

function choiceOf(item: BookableItem | { id: string }) {
  if ('product' in item) return { chatProductName: item.product }
  if (item.id) return { idApp: item.id }
  return 'startDate' in item ? { slotStart: item.startDate } : {}
}
