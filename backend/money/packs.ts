import type { StorePack } from '@/types/paymentOrder'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'

/** What the platform sells to specialists. */
export const packRoutes = routes()

const meetingPacks: StorePack[] = [
  { code: 'PCK_START', name: 'Start', description: '5 free meetings', price: 45 },
  { code: 'PCK_STND', name: 'Standard', description: '15 free meetings', price: 120 },
  { code: 'PCK_PROF', name: 'Professional', description: '40 free meetings', price: 280 },
]

const premiumPacks: StorePack[] = [
  { code: '5perMonth', name: 'Monthly', price: 25 },
  { code: '50perYear', name: 'Yearly', price: 250 },
  { code: 'Lifetime', name: 'Lifetime', price: 900 },
]

packRoutes.get('/rest/v2/specialist/meetingPacks', signedIn, (c) => c.json(meetingPacks))
packRoutes.get('/rest/v2/specialist/premiumPacks', signedIn, (c) => c.json(premiumPacks))
