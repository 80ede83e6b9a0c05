import { detailRoutes } from './details'
import { endStaleHolds } from './holds'
import { bookingPanel, bookingPanelRoutes } from './panel'
import { reservationRoutes } from './reservations'
import { bookingRoutes } from './routes'
import { giveBackBenefits } from './rules'

/** The prices, reservations and bookings of appointments. Payments are in `backend/money`. */
export const routes = [reservationRoutes, detailRoutes, bookingRoutes, bookingPanelRoutes]
export const panels = [bookingPanel]
export const ticks = [endStaleHolds, giveBackBenefits]
