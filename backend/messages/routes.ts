import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'

export const messageRoutes = routes()

messageRoutes.get('/rest/v2/account/:role/unreadMessagesCount', signedIn, (c) => c.json(0))
messageRoutes.get('/rest/v2/client/showMessageNotification', signedIn, (c) => c.json(true))
messageRoutes.get('/rest/clientDashboard/proactiveSearchNotifications', signedIn, (c) => c.json([]))
messageRoutes.get('/rest/v2/public/getHelp', (c) => c.json({}))
