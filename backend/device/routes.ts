import { signedIn } from '../people/signedIn'
import { acceptSocket, routes } from '../server/routes'
import type { SocketMessage } from '../server/sockets'
import { remember } from '../server/state'
import { appVersionsIn, devicesIn, updates } from './seed'

export const deviceRoutes = routes()

deviceRoutes.post('/rest/device', signedIn, async (c) => {
  const { deviceId, deviceType } = await c.req.json<{ deviceId: string; deviceType: string }>()
  devicesIn(c).set(deviceId, { personId: c.var.user.id, deviceType })
  return c.json(true)
})

deviceRoutes.get('/rest/v2/public/appVersion', (c) => c.json(appVersionsIn(c)))

deviceRoutes.post('/_local/update', async (c) => {
  const offered = updates[await c.req.json<keyof typeof updates>()]
  if (offered) Object.assign(appVersionsIn(c), { android: offered, ios: offered })
  return c.json(!!offered)
})

/**
 * Simulated phone events, such as a tapped push notification, that were sent while the app was closed. The app receives
 * them when it starts.
 */
const waitingIn = remember((): SocketMessage[] => [])

/** Through this socket, the developer page `/_local` sends simulated phone events to the open app. */
deviceRoutes.get('/_local/cordova', (c) =>
  acceptSocket(c, { room: 'shells', opened: (reply) => waitingIn(c).splice(0).forEach(reply) }),
)

deviceRoutes.post('/_local/fire', async (c) => {
  const event = await c.req.json<SocketMessage>()
  if (!c.env.sockets.send('shells', event)) waitingIn(c).push(event)
  return c.json(true)
})
