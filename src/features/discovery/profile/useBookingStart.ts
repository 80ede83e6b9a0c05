/*
 * Returns a handler that loads the specialist's details behind a loading overlay and, if they
 * allow booking, passes the chosen item on to `startBooking`.
 */
import { useI18n } from 'vue-i18n'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { notify } from '@/core/notices/notify'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { startBooking } from '@/core/navigation/startBooking'
import { tellFailure } from '@/core/notices/tellFailure'
import type { BookableItem } from './bookable'
import type { ProfilePage } from './useSpecialistProfile'

/** Takes the client to the booking page, if this client may book this specialist. */
export function useBookingStart(page: ProfilePage) {
  const { t } = useI18n()
  const pemixRoute = usePemixRoute()

  return async function book(item: BookableItem | { id: string }) {
    const details = await loadingOverlay.during(page.getDetails()).catch(tellFailure)
    // `getDetails` resolves with undefined once the user has left the page, and a late reply must
    // not pull her into a booking.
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
  // An empty `id` falls through: a slot is then passed by its start, while `{ id: '' }` gives
  // `{}`, a booking without a choice.
  if (item.id) return { idApp: item.id }
  return 'startDate' in item ? { slotStart: item.startDate } : {}
}
