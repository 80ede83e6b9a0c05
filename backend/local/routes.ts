import { routes } from '../server/routes'
import { reset } from '../server/state'
import { failurePanel, failureRoutes } from './failures'
import { outboxPanel } from './outbox'
import { page } from './page'
import type { Panel } from './panel'

/** The developer page `/_local`. It can make any request fail, so its routes must come before all other routes. */
export function localRoutes(subjectPanels: Panel[]) {
  const panels = [outboxPanel, ...subjectPanels, failurePanel]
  const local = routes().route('/', failureRoutes)

  local.get('/_local', (c) => c.html(page(c, panels, c.req.url)))
  local.get('/_local.json', (c) => c.json(Object.assign({}, ...panels.map(({ facts }) => facts?.(c)))))
  local.post('/_local/reset', (c) => {
    reset(c)
    return c.json(true)
  })
  return local
}
