import { LoadingBar } from 'quasar'

const TICK = 100

let pendingRequestCount = 0
let ticker: ReturnType<typeof setInterval> | undefined

/**
 * Starts the loading bar, which all requests share. The more requests are running, and the longer they take, the faster
 * it moves.
 */
export function requestStarted(): void {
  pendingRequestCount += 1
  if (ticker !== undefined) return

  let ticks = 0
  LoadingBar.start(0)
  ticker = setInterval(() => {
    ticks += 1
    // The first screen sends its requests before the loading bar is installed. So the bar may not have started yet.
    if (!LoadingBar.isActive) LoadingBar.start(0)
    LoadingBar.increment(Math.min(10 * pendingRequestCount * ticks, 90))
  }, TICK)
}

export function requestSettled(): void {
  pendingRequestCount -= 1
  if (pendingRequestCount > 0) return

  clearInterval(ticker)
  ticker = undefined
  LoadingBar.increment(100)
  LoadingBar.stop()
}
