/*
 * Creates the store and the translator, and registers both as shared instances before returning
 * them, so code outside components works with the same ones.
 */
import { setI18n, setStore } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { createStore, type AppStore } from '@/store'

export interface Instances {
  store: AppStore
  i18n: ReturnType<typeof createAppI18n>['i18n']
}

/** The page's one store and one translator. */
export function createInstances(): Instances {
  const store = createStore()
  const { i18n } = createAppI18n()
  setI18n(i18n.global)
  setStore(store)
  return { store, i18n }
}
