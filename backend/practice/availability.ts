/*
 * Reads and replaces a practice's week. A save is checked in full before the new week is stored,
 * so a refused one leaves the old week in place.
 */
import type { Availability, AvailabilityRange } from '@/types/practice'
import type { Practice } from '../people/person'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { ownerOf } from './owner'
import { badInput, checkDuration, checkPrice } from './prices'

export const availabilityRoutes = routes()

const path = '/rest/v2/specWizard/availability'

availabilityRoutes.get(path, signedIn, (c) => c.json(ownerOf(c).practice.week))

availabilityRoutes.post(path, signedIn, async (c) => {
  const { practice } = ownerOf(c)
  const sent = await c.req.json<Availability>()
  checkDuration(sent.meetingDuration)
  // Hours of a day that is switched off are stored unchecked.
  for (const { checked, range } of sent.weekdays)
    if (checked) range.forEach((one) => checkRange(practice, one))

  // The app sends the dates of an edited absence as text, and the dates of all other absences as numbers.
  const outOfOffice = sent.outOfOffice.map(({ checked, range: { from, to } }) => ({
    checked,
    range: { from: new Date(from).getTime(), to: new Date(to).getTime() },
  }))
  // The converted absences must follow the spread, or the dates sent as text would overwrite them.
  practice.week = { ...sent, outOfOffice }
  return c.json(true)
})

/**
 * Needs two digits for the hour: 09:30 and 23:59 pass, 9:30 and 24:00 don't.
 */
const isTime = (text: string) => /^([01]\d|2[0-3]):[0-5]\d$/.test(text)

/**
 * The service must belong to the billing entity chosen for these hours, and an unknown entity is
 * refused in the same way. Free hours skip the price check.
 */
function checkRange(practice: Practice, range: AvailabilityRange): void {
  if (!isTime(range.from) || !isTime(range.to)) throw badInput('Hours are written as 09:30')
  const legal = practice.billingLegals.find(({ id }) => id === range.billingLegal)
  if (!legal?.serviceTypes.some(({ code }) => code === range.serviceType)) {
    throw badInput('You can’t invoice this service')
  }
  if (!range.isFree) checkPrice(practice, range.price, range.currency)
}
