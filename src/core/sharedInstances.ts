import type { Composer } from 'vue-i18n'

/**
 * The store and the translator for code that runs outside screens or on a lower floor.
 * The store declares its own type here (see `src/store/index.ts`), so that nothing below imports it.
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

const ofPage: Instances = {}
const held = () => (import.meta.env.SSR ? globalThis.ssrVariables! : ofPage)

export const hasStore = () => !!held().store

export function setStore(instance: SharedStore): void {
  held().store = instance
}

export function getStore(): SharedStore {
  const { store } = held()
  if (!store) throw new Error('The store is not registered yet')
  return store
}

export function setI18n(instance: Translator): void {
  held().i18n = instance
}

export function getI18n(): Translator {
  const { i18n } = held()
  if (!i18n) throw new Error('The translator is not registered yet')
  return i18n
}

/** Called once the app has the store and all else that its screens take from it. */
export let announceServices: () => void

/** The login form shows before, and waits with the rest. */
export const servicesReady = new Promise<void>((resolve) => (announceServices = resolve))

/** Fetches a part of a sign-in page once the services that it takes are there. */
export const withServices =
  <Part>(load: () => Promise<Part>) =>
  () =>
    servicesReady.then(load)
