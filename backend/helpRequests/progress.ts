import type { Context } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import type { ProactiveSearchProgress } from '@/types/helpRequest'
import { currentUser } from '../people/signedIn'
import { routes, type BackendEnv } from '../server/routes'
import { remember } from '../server/state'

/** The answers in help requests that aren't sent yet, by the client's id or the id in a visitor's cookie. */
export const progressIn = remember(() => new Map<number | string, ProactiveSearchProgress>())

const blank: ProactiveSearchProgress = {
  timestamp: null,
  progressQs: { languageID: null, domainID: null, specialityIDs: null, message: null },
  pageQs: '1',
  domainAreaCodeQs: null,
}

/** Returns the client's id or, if nobody is logged in, an id from a cookie. */
function ownerOf(c: Context<BackendEnv>): number | string {
  const client = currentUser(c)
  if (client) return client.id
  const visitor = getCookie(c, 'helpVisitor') ?? crypto.randomUUID()
  setCookie(c, 'helpVisitor', visitor, { path: '/', httpOnly: true, sameSite: 'Lax' })
  return visitor
}

export const progressRoutes = routes()

progressRoutes.get('/rest/v2/public/getHelp', (c) => c.json(progressIn(c).get(ownerOf(c)) ?? blank))

progressRoutes.post('/rest/v2/public/getHelp', async (c) => {
  const progress = await c.req.json<ProactiveSearchProgress>()
  // A visitor's message isn't stored, because the next person at this browser could read it.
  if (!currentUser(c)) progress.progressQs.message = null
  progressIn(c).set(ownerOf(c), { ...progress, pageQs: String(progress.pageQs) })
  return c.json(true)
})

progressRoutes.delete('/rest/v2/public/getHelp', (c) => c.json(progressIn(c).delete(ownerOf(c))))
