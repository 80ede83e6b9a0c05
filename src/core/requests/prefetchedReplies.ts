import { onServerPrefetch, useId } from 'vue'
import '@/core/ssrVariables'

/** The replies that came with the server-rendered page. Each key is the `useId()` of the `useLoad` that asked. */
let prefetched: Record<string, unknown> = {}

export function keepReplies(replies: Record<string, unknown>): void {
  prefetched = replies
}

/**
 * Resolves when the server-rendered page is hydrated. All requests wait for this, because a reply that changes the page
 * too early would cause a hydration mismatch.
 */
export let hydrated: Promise<void> | undefined

/** Holds back all requests during hydration. Call the returned function when hydration has ended. */
export function beginHydration(): () => void {
  let end = () => {}
  hydrated = new Promise((resolve) => (end = resolve))
  return end
}

/**
 * Lets the website's server load a component's data and send it with the page. `isVital` means that the server doesn't
 * render the page without this data.
 */
export function usePrefetch<Reply>(isVital: boolean) {
  const id = useId()
  return {
    /** Loads the data on the server, before the component renders. If that fails, the browser loads the data. */
    ask: (load: () => Promise<Reply>, show: (reply: Reply) => void) =>
      // The browser must call `onServerPrefetch`, too. It loads nothing there, but without it, `useId()` would give the
      // child components other ids than on the server.
      onServerPrefetch(async () => {
        try {
          const reply = await load()
          show(reply)
          globalThis.ssrVariables!.replies[id] = reply ?? null
        } catch (error) {
          // The error isn't thrown from here, since that would end the server and not only this rendering.
          if (isVital)
            globalThis.ssrVariables!.failure ??= error ?? new Error('The main data could not be loaded')
          console.error('A prefetch failed:', error instanceof Error ? error.message : 'refused')
        }
      }),
    /**
     * In the browser: returns the reply that came with the page. It can be taken once; later calls return undefined.
     */
    take(): { reply: Reply } | undefined {
      if (!Object.hasOwn(prefetched, id)) return
      const reply = (prefetched[id] ?? undefined) as Reply
      delete prefetched[id]
      return { reply }
    },
  }
}
