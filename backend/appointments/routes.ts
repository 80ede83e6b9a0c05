import { routes } from '../server/routes'

export const appointmentRoutes = routes()

/** Nobody has reserved one yet. */
appointmentRoutes.get('/rest/v2/public/freeMeeting', (c) => c.json({}))
