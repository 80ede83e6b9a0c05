import { html } from 'hono/html'
import { Refusal, routes } from '../server/routes'
import { remember, type State } from '../server/state'
import { form, type Panel } from './panel'

const ways = { error: 'Answer 500', silence: 'Never answer' }

/** Makes the next request to a path fail, whatever its method and query. */
export interface Failure {
  /** A path that ends with "*" stands for all paths that begin like it. */
  path: string
  how: keyof typeof ways
}

const failuresIn = remember((): Failure[] => [])

export function failNext(state: State, path: string, how: Failure['how'] = 'error'): void {
  // If `path` is a full URL, only its path counts. A slash at the end is ignored.
  const { pathname } = new URL(path, 'http://localhost')
  failuresIn(state).push({ path: decodeURI(pathname).replace(/(.)\/$/, '$1'), how })
}

const meets = ({ path }: Failure, asked: string) =>
  path.endsWith('*') ? asked.startsWith(path.slice(0, -1)) : asked === path

export const failureRoutes = routes()

/** Simulates the failures chosen on the developer page `/_local`. A request that fails here changes no data. */
failureRoutes.use(async (c, next) => {
  const place = failuresIn(c).findIndex((failure) => meets(failure, c.req.path))
  const [failure] = place < 0 ? [] : failuresIn(c).splice(place, 1)
  if (!failure) return next()
  // The connection stays open. If it were closed, the browser would send the request again by itself.
  if (failure.how === 'silence') return new Promise<never>(() => {})
  return c.json({ errorMessage: 'This request was told to fail' }, 500)
})

failureRoutes.post('/_local/fail', async (c) => {
  const { path, how } = await c.req.json<Failure>()
  if (!path || !Object.hasOwn(ways, how)) throw new Refusal({ errorMessage: 'Name a path, and how it fails' })
  failNext(c, path, how)
  return c.json(true)
})

export const failurePanel: Panel = {
  title: 'Fail once',
  draw: (state) => html`
    <p>The next request to this path fails. End it with * for any path that begins so.</p>
    ${form(
      '/_local/fail',
      html`<input name="path" placeholder="/api/helpstore/v1/specialists" aria-label="Path" required />
        ${Object.entries(ways).map(([how, label]) => html`<button name="how" value="${how}">${label}</button>`)}`,
    )}
    <ul>
      ${failuresIn(state).map(
        ({ path, how }) =>
          html`<li><small>${ways[how]}, still to come</small><br /><code>${path}</code></li>`,
      )}
    </ul>
  `,
}
