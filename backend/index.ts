import { localRoutes } from './local/routes'
import type { Panel } from './local/panel'
import { createServer, type Tick } from './server/createServer'
import type { Routes } from './server/routes'

export { describeDemo } from './people/describeDemo'

/** Each folder's `index.ts` has these exports. */
interface Subject {
  routes: Routes[]
  panels?: Panel[]
  ticks?: Tick[]
}

/** The folders of the local back end. Their sections on the developer page `/_local` appear in the same order. */
const subjects: Subject[] = [
  await import('./people'),
  await import('./device'),
  await import('./captcha'),
  await import('./maps'),
  await import('./catalogs'),
  await import('./platform'),
  await import('./documents'),
  await import('./discovery'),
  await import('./matching'),
  await import('./appointments'),
  await import('./practice'),
  await import('./video'),
  await import('./medical'),
  await import('./messages'),
  await import('./helpRequests'),
  await import('./clientsAndReviews'),
  await import('./wallet'),
  await import('./billing'),
  await import('./benefits'),
  await import('./videoTest'),
  await import('./booking'),
  await import('./invoices'),
  await import('./eInvoicing'),
  await import('./money'),
  await import('./surveys'),
  await import('./scales'),
  await import('./blog'),
  await import('./content'),
  await import('./media'),
  await import('./shop'),
  await import('./health'),
  await import('./privacy'),
  await import('./website'),
]

/** Creates a back end with its own sample data. With the same `sessionKey`, sessions stay valid after a restart. */
export function createBackend({ sessionKey = crypto.randomUUID() as string } = {}) {
  const local = localRoutes(subjects.flatMap(({ panels = [] }) => panels))
  const ticks = subjects.flatMap(({ ticks = [] }) => ticks)
  return createServer([local, ...subjects.flatMap(({ routes }) => routes)], ticks, sessionKey)
}
