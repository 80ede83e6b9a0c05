import type { Composer } from 'vue-i18n'

/**
 * The type of the store. `src/store/index.ts` adds the store's members to it, so that files in `src/core` can use the
 * store without importing it.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface SharedStore {}

export type Translator = Composer

interface Instances {
  store?: SharedStore
  i18n?: Translator
}

declare module './ssrVariables' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface SsrVariables extends Instances {}
}

const browserInstances: Instances = {}
const instances = () => (import.meta.env.SSR ? globalThis.ssrVariables! : browserInstances)

export const hasStore = () => !!instances().store

export function setStore(instance: SharedStore): void {
  instances().store = instance
}

export function getStore(): SharedStore {
  const { store } = instances()
  if (!store) throw new Error('The store is not registered yet')
  return store
}

export function setI18n(instance: Translator): void {
  instances().i18n = instance
}

export function getI18n(): Translator {
  const { i18n } = instances()
  if (!i18n) throw new Error('The translator is not registered yet')
  return i18n
}

/** Call this when the store and the other services are installed in the app. */
export let markServicesReady: () => void

/** Resolves when the store and the other services are installed. The login form is already shown before that. */
export const servicesReady = new Promise<void>((resolve) => (markServicesReady = resolve))

/** Loads a component only after the services that it needs are installed. Used for parts of the sign-in pages. */
export const withServices =
  <Part>(load: () => Promise<Part>) =>
  () =>
    servicesReady.then(load)
