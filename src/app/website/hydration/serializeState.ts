import type { AppStore } from '@/store'
import type { InitialState } from './hydrate'

type ModuleName = keyof AppStore['state']

/** Notes which of the store's modules a page fills. */
export function watchModules(store: AppStore): Set<ModuleName> {
  const touched = new Set<ModuleName>()
  store.subscribe(({ type }) => touched.add(type.split('/')[0] as ModuleName))
  return touched
}

/** Packs what the browser needs to go on from here. A "<" could end the script element that holds it. */
export function serializeState({ state }: AppStore, touched: Set<ModuleName>): string {
  const modules = Object.fromEntries([...touched].map((name) => [name, state[name]]))
  const initialState: InitialState = { modules, replies: globalThis.ssrVariables!.replies }
  // The browser has the same links.
  const withoutLinks = (key: string, value: unknown) => (key === 'metaLinks' ? undefined : value)
  return JSON.stringify(initialState, withoutLinks).replaceAll('<', '\\u003c')
}
