import type { AppStore } from '@/store'
import type { InitialState } from './hydrate'

type ModuleName = keyof AppStore['state']

/** Returns a set to which each store module is added when a mutation changes it. */
export function watchModules(store: AppStore): Set<ModuleName> {
  const touched = new Set<ModuleName>()
  store.subscribe(({ type }) => touched.add(type.split('/')[0] as ModuleName))
  return touched
}

/**
 * Returns the changed store modules and the prefetched replies as JSON, for a script element of the page. Each "<" is
 * escaped, since a text with "</script>" would end that element.
 */
export function serializeState({ state }: AppStore, touched: Set<ModuleName>): string {
  const modules = Object.fromEntries([...touched].map((name) => [name, state[name]]))
  const initialState: InitialState = { modules, replies: globalThis.ssrVariables!.replies }
  // `metaLinks` is left out, since the browser creates the same links itself.
  const withoutLinks = (key: string, value: unknown) => (key === 'metaLinks' ? undefined : value)
  return JSON.stringify(initialState, withoutLinks).replaceAll('<', '\\u003c')
}
