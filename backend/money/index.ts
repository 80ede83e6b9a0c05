import { cardFormRoutes } from './cards/cardForm'
import { providerPageRoutes } from './cards/providerPage'
import { followMeetings } from './orders'
import { paidChatRoutes } from './paidChats'
import { packRoutes } from './packs'
import { orderPanel, orderPanelRoutes } from './panel'
import { orderRoutes } from './routes'
import { voucherPanel, voucherRoutes } from './vouchers'

/** Orders for meetings, paid chats, vouchers and packs, and the ways to pay them. */
export const routes = [
  orderRoutes,
  paidChatRoutes,
  voucherRoutes,
  packRoutes,
  providerPageRoutes,
  cardFormRoutes,
  orderPanelRoutes,
]
export const panels = [orderPanel, voucherPanel]
export const ticks = [followMeetings]
