interface AskOptions {
  /** Identifies what the request is for. A call with another key sends a new request. */
  key?: unknown
  /** Always sends a new request. */
  renew?: boolean
}

/**
 * Shares one request's promise between all callers, so that ten screens send only one request. After a failure, the
 * next call sends a new one. With `onlyWhileRunning`, a promise isn't shared any more once it is settled.
 */
export function createPromiseCache<T>({ onlyWhileRunning = false } = {}) {
  let held: { key: unknown; promise: Promise<T> } | undefined

  return function ask(load: () => Promise<T>, { key, renew = false }: AskOptions = {}): Promise<T> {
    if (held && held.key === key && !renew) return held.promise

    const current = { key, promise: load() }
    held = current
    const drop = () => {
      if (held === current) held = undefined
    }
    current.promise.then(onlyWhileRunning ? drop : undefined, drop)
    return current.promise
  }
}
