import { scriptReply } from '../files/replies'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { remember } from '../server/state'
import serviceScript from './serviceScript.js?raw'

/** The tokens of test sessions, by session id. */
const tokensIn = remember(() => new Map<string, string>())

export const lineIn = remember(() => ({ isSlow: false }))

export const videoTestRoutes = routes()

videoTestRoutes.get('/rest/v2/appointment/info/opentokTestVariables', signedIn, (c) => {
  const [sessionID, token] = [crypto.randomUUID(), crypto.randomUUID()]
  tokensIn(c).set(sessionID, token)
  return c.json({ apiKey: 'local', sessionID, token })
})

videoTestRoutes.get('/_local/videoTest.js', () => scriptReply(serviceScript))

/** `serviceScript.js` sends this request before a test. The reply can limit the bit rate, to simulate a slow line. */
videoTestRoutes.post('/_local/videoTest', async (c) => {
  const { sessionID, token } = await c.req.json<{ sessionID: string; token?: string }>()
  if (!token || tokensIn(c).get(sessionID) !== token) throw new Refusal({ errorMessage: 'Wrong token' }, 403)
  return c.json({ maxBitrate: lineIn(c).isSlow ? 50_000 : undefined })
})

videoTestRoutes.post('/_local/videoTest/line', async (c) => {
  lineIn(c).isSlow = (await c.req.json<{ isSlow?: boolean }>()).isSlow === true
  return c.json(true)
})
