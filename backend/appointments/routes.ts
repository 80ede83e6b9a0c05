import type { SlotsReply } from '@/types/slot'
import { findSpecialist } from '../people/records'
import { routes } from '../server/routes'
import { bookingOf, ownPriceOf } from './rules'
import { slotsOf } from './slots'

export const appointmentRoutes = routes()

appointmentRoutes.get('/rest/v2/public/availableSlots/:userID', (c) => {
  const specialist = findSpecialist(c, 'id', c.req.param('userID'))
  if (!specialist) return c.notFound()
  const from = Number(c.req.query('from')) || 0
  const to = Number(c.req.query('to')) || Infinity
  const slots = slotsOf(c, specialist).filter(({ startDate }) => startDate >= from && startDate < to)
  const { price, currency } = specialist.practice
  return c.json<SlotsReply>({ slots, price, currency })
})

appointmentRoutes.get('/rest/v2/public/possiblePrice/pemixUrl/:pemixUrl', (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  const [first] = specialist ? slotsOf(c, specialist) : []
  return c.json({ slots: specialist && first ? [{ ...first, ...ownPriceOf(specialist) }] : [] })
})

appointmentRoutes.get('/rest/v2/public/bookingWizard/app/:appId', (c) => {
  const appId = c.req.param('appId')
  const specialist = findSpecialist(c, 'id', appId.split('-')[0])
  return c.json(bookingOf(c, specialist, ({ id }) => id === appId))
})

appointmentRoutes.get('/rest/v2/public/bookingWizard/slot/:pemixUrl/:slotStart/details', (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  return c.json(bookingOf(c, specialist, ({ startDate }) => startDate === Number(c.req.param('slotStart'))))
})

/** Nobody has reserved one yet. */
appointmentRoutes.get('/rest/v2/public/freeMeeting', (c) => c.json({}))
