/*
 * Checks that each kind of choice opens its own route with the matching parameters, and that the
 * store keeps nothing of an earlier booking.
 */
import { expect, it, vi } from 'vitest'
import { createStore } from '@/store'
import { useTexts } from '../../../tests/support/core'
import { setStore } from '@/core/sharedInstances'
import { startBooking, type BookingChoice } from './startBooking'

const pemixUrl = 'elena-voicu'
const specialistUrl = pemixUrl

it.each<[BookingChoice, string, object]>([
  [{ pemixUrl, idApp: 'a1', slotStart: 5 }, 'bookingWizard', { specialistUrl, appId: 'a1' }],
  [
    { pemixUrl, slotStart: 5, productId: 9 },
    'bookingWizardSlot',
    { specialistUrl, slotStart: 5, productId: 9 },
  ],
  [
    { pemixUrl, chatProductName: 'WEEK', specialistId: 7 },
    'bookingWizardChat',
    { specialistUrl, paidChatProduct: 'WEEK', profileId: 7 },
  ],
  [{ voucherCode: 'GIFT' }, 'bookingWizardVoucher', { voucherCode: 'GIFT' }],
])('the choice %o opens the route %s', (choice, name, params) => {
  useTexts()
  const store = createStore()
  setStore(store)
  // This id must be gone afterwards, because `startBooking` resets the booking before it stores
  // the new choice. For the three choices without `idApp`, the last check therefore expects
  // undefined.
  store.commit('booking/setAppId', 'of the last booking')
  const pemixRoute = vi.fn()

  startBooking(pemixRoute, choice)
  expect(pemixRoute).toHaveBeenCalledExactlyOnceWith({ name, params })
  expect(store.state.booking.appId).toBe(choice.idApp)
})
