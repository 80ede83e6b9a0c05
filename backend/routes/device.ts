import { routes, signedIn } from '../routes'

/** The phone itself: its registration for push notices, and the newest version of the app. */
export const deviceRoutes = routes()

deviceRoutes.post('/rest/device', signedIn, async (c) => {
  const { deviceId, deviceType } = await c.req.json<{ deviceId: string; deviceType: string }>()
  const others = c.var.state.devices.filter((device) => device.deviceId !== deviceId)
  c.var.state.devices = [...others, { accountId: c.var.user.details.uuid, deviceId, deviceType }]
  return c.json(true)
})

deviceRoutes.get('/rest/v2/public/appVersion', (c) => c.json(c.var.state.appVersions))
