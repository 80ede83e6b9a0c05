export type SafeStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear'>

/**
 * Wraps a browser storage that may be disabled or full. Values that can't be stored are kept in memory until the page
 * is closed.
 */
function safeStorage(find: () => Storage): SafeStorage {
  const kept = new Map<string, string>()

  function attempt<T>(action: (storage: Storage) => T): T | undefined {
    try {
      return action(find())
    } catch {
      return undefined
    }
  }

  return {
    getItem: (key) => kept.get(key) ?? attempt((storage) => storage.getItem(key)) ?? null,
    setItem(key, value) {
      kept.set(key, String(value))
      attempt((storage) => {
        storage.setItem(key, value)
        kept.delete(key)
      })
    },
    removeItem(key) {
      kept.delete(key)
      attempt((storage) => storage.removeItem(key))
    },
    clear() {
      kept.clear()
      attempt((storage) => storage.clear())
    },
  }
}

const localStore = safeStorage(() => window.localStorage)
const sessionStore = safeStorage(() => window.sessionStorage)

export const getLocalStorage = () => localStore
export const getSessionStorage = () => sessionStore
