import type { Composer } from 'vue-i18n'

/**
 * The store and the translator for code that runs outside screens or on a lower floor.
 * The store declares its own type here (see `src/store/index.ts`), so that nothing below imports it.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface SharedStore {}

export type Translator = Composer

let store: SharedStore | undefined
let i18n: Translator | undefined

let announceStore: (instance: SharedStore) => void
/** For the login page, which shows before the store is there. */
export const storeReady = new Promise<SharedStore>((resolve) => (announceStore = resolve))

export function setStore(instance: SharedStore): void {
  store = instance
  announceStore(instance)
}

export const hasStore = () => !!store

export function getStore(): SharedStore {
  if (!store) throw new Error('The store is not registered yet')
  return store
}

export function setI18n(instance: Translator): void {
  i18n = instance
}

export function getI18n(): Translator {
  if (!i18n) throw new Error('The translator is not registered yet')
  return i18n
}
