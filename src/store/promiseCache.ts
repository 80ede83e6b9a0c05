interface AskOptions {
  /** What the request is for; another key makes a new request. */
  key?: unknown
  /** Ask again although a promise is held. */
  renew?: boolean
}

/**
 * Shares one request's promise with everyone who asks, so that ten screens make one request.
 * A failed one is dropped: the next who asks tries again.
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
