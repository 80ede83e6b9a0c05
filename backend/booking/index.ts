import { detailRoutes } from './details'
import { endStaleHolds } from './holds'
import { bookingPanel, bookingPanelRoutes } from './panel'
import { reservationRoutes } from './reservations'
import { bookingRoutes } from './routes'
import { giveBackBenefits } from './rules'

/**
 * What an appointment costs the client who asks, and how it is reserved and booked. Payments are in `backend/money`.
 */
export const routes = [reservationRoutes, detailRoutes, bookingRoutes, bookingPanelRoutes]
export const panels = [bookingPanel]
export const ticks = [endStaleHolds, giveBackBenefits]
