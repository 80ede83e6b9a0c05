import { onServerPrefetch, useId } from 'vue'
import '@/core/ssrVariables'

/** What the website's server loaded for the page that the browser takes over, by the id of each load. */
let prefetched: Record<string, unknown> = {}

export function keepReplies(replies: Record<string, unknown>): void {
  prefetched = replies
}

/** Until the browser has taken a drawn page over, no reply may change what its parts must still find as it was. */
export let hydrated: Promise<void> | undefined

/** Holds all requests back, and gives the function that lets them go. */
export function beginHydration(): () => void {
  let end = () => {}
  hydrated = new Promise((resolve) => (end = resolve))
  return end
}

/** A component's load that the website's server does ahead. `isVital`: without it the page isn't worth drawing. */
export function usePrefetch<Reply>(isVital: boolean) {
  const id = useId()
  return {
    /**
     * On the server: asks before the page is drawn. A failure leaves the load to the browser. The browser only takes
     * note of it, so that the components inside get the same ids as on the server.
     */
    ask: (load: () => Promise<Reply>, show: (reply: Reply) => void) =>
      onServerPrefetch(async () => {
        try {
          const reply = await load()
          show(reply)
          globalThis.ssrVariables!.replies[id] = reply ?? null
        } catch (error) {
          // Thrown, it would go past the drawing and end the server.
          if (isVital) globalThis.ssrVariables!.failure ??= error
          console.error('A load ahead failed:', error instanceof Error ? error.message : 'refused')
        }
      }),
    /** In the browser: what came with the page, the first time. */
    take(): { reply: Reply } | undefined {
      if (!Object.hasOwn(prefetched, id)) return
      const reply = (prefetched[id] ?? undefined) as Reply
      delete prefetched[id]
      return { reply }
    },
  }
}
