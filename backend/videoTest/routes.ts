import { scriptReply } from '../files/replies'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { remember } from '../server/state'
import serviceScript from './serviceScript.js?raw'

/** By the session's id. */
const tokensIn = remember(() => new Map<string, string>())

export const lineIn = remember(() => ({ isSlow: false }))

export const videoTestRoutes = routes()

videoTestRoutes.get('/rest/v2/appointment/info/opentokTestVariables', signedIn, (c) => {
  const [sessionID, token] = [crypto.randomUUID(), crypto.randomUUID()]
  tokensIn(c).set(sessionID, token)
  return c.json({ apiKey: 'local', sessionID, token })
})

videoTestRoutes.get('/_local/videoTest.js', () => scriptReply(serviceScript))

/** The stand-in for the service connects here, and learns how many bits a second the picture may take. */
videoTestRoutes.post('/_local/videoTest', async (c) => {
  const { sessionID, token } = await c.req.json<{ sessionID: string; token?: string }>()
  if (!token || tokensIn(c).get(sessionID) !== token) throw new Refusal({ errorMessage: 'Wrong token' }, 403)
  return c.json({ maxBitrate: lineIn(c).isSlow ? 50_000 : undefined })
})

videoTestRoutes.post('/_local/videoTest/line', async (c) => {
  lineIn(c).isSlow = (await c.req.json<{ isSlow?: boolean }>()).isSlow === true
  return c.json(true)
})
