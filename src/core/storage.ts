import { isWebsite } from './build'
import type { StoredKey } from './storedKeys'

export interface SafeStorage extends Pick<Storage, 'getItem' | 'removeItem' | 'clear'> {
  setItem(key: StoredKey, value: string): void
  /** Returns a value that is stored as JSON, or undefined if there is none or if it is broken. */
  getJson<Value>(key: string): Value | undefined
}

function attempt<T>(action: () => T): T | undefined {
  try {
    return action()
  } catch {
    return undefined
  }
}

/**
 * Wraps a browser storage that may be disabled or full. Values that can't be stored are kept in memory until the page
 * is closed.
 */
function safeStorage(find: () => Storage): SafeStorage {
  const kept = new Map<string, string>()
  const getItem = (key: string) => kept.get(key) ?? attempt(() => find().getItem(key)) ?? null

  return {
    getItem,
    getJson: (key) => attempt(() => JSON.parse(getItem(key) ?? '')),
    setItem(key, value) {
      kept.set(key, String(value))
      attempt(() => {
        find().setItem(key, value)
        kept.delete(key)
      })
    },
    removeItem(key) {
      kept.delete(key)
      attempt(() => find().removeItem(key))
    },
    clear() {
      kept.clear()
      attempt(() => find().clear())
    },
  }
}

const localStore = safeStorage(() => window.localStorage)
const sessionStore = safeStorage(() => window.sessionStorage)

/**
 * Whether the user lets this page store cookies. If she has blocked them all, reading `localStorage` throws an error. In
 * some apps' web views it is null, although cookies work.
 */
export const isStorageAllowed = () => !!attempt(() => typeof window.localStorage)

export const getLocalStorage = () => localStore
export const getSessionStorage = () => sessionStore

/**
 * The storage for what the user hasn't finished or sent yet. Phones may close the app in the background, which clears
 * its session storage. A browser restores a closed tab together with its session storage.
 */
export const getUnfinishedStorage = () => (isWebsite ? sessionStore : localStore)
