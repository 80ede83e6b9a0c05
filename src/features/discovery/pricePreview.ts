import { apiPath } from '@/core/requests/apiPath'
import { get } from '@/core/requests/services'
import type { BookingAppDetails } from '@/types/booking'
import type { AvailabilitySlot } from '@/types/slot'
import type { SpecialistCard } from '@/types/specialistCard'

export type PricedSpecialist = Pick<SpecialistCard, 'pemixUrl' | 'price' | 'currency'>

/** The price for the signed-in client. The object is empty if the back end doesn't know the price. */
type OwnPrice = Pick<AvailabilitySlot, 'free' | 'isFreeReason' | 'price' | 'currency'>

const ask = <Reply>(path: string) => get<Reply>('PEMIX_PUBLIC_V2', path, { suppressNotifyErrors: true })

/** Returns the client's price for a slot or, without a slot, for the specialist's first slot. */
export async function askOwnPrice(
  { pemixUrl }: PricedSpecialist,
  slot?: AvailabilitySlot,
): Promise<OwnPrice> {
  if (!pemixUrl) return {}
  if (!slot) {
    const { slots } = await ask<{ slots?: OwnPrice[] }>(apiPath`/possiblePrice/pemixUrl/${pemixUrl}`)
    return slots?.[0] ?? {}
  }
  const { initialPrice, ...details } = await ask<BookingAppDetails>(
    slot.id
      ? apiPath`/bookingWizard/app/${slot.id}`
      : apiPath`/bookingWizard/slot/${pemixUrl}/${slot.startDate}/details`,
  )
  return { ...details, price: initialPrice }
}

export const priceText = ({ price, currency }: Pick<OwnPrice, 'price' | 'currency'>): string =>
  price == null ? '' : `${price} ${currency?.toUpperCase() ?? ''}`.trim()

export function comparePrices(listed: Pick<OwnPrice, 'price'>, own: OwnPrice) {
  const isOther = own.price != null && listed.price != null && own.price !== listed.price
  return {
    isDiscounted: !!own.free || isOther,
    isFree: !!own.free || (isOther && own.price === 0),
    /** Whether the list price is shown beside the client's own. */
    showsListed: isOther && !own.free,
    isFromCompany: !!own.free && own.isFreeReason === 'companyBenefits',
  }
}
