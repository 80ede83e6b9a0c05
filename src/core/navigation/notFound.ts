import { useRouter } from 'vue-router'
import { TransportError } from '@/core/requests/transport'

/** Whether a request failed because the requested record doesn't exist. */
export const isMissing = (error: unknown) => error instanceof TransportError && error.status === 404

/**
 * Returns a function that handles a failed request for the record in the page's URL. If the record doesn't exist, it
 * opens the 404 page. It throws any other error again. `isWanted` must return false once the user has left the page.
 */
export function useNotFound() {
  const router = useRouter()
  return async (error: unknown, isWanted: () => boolean): Promise<void> => {
    if (!isMissing(error)) throw error
    // `replace` removes the wrong URL from the history, so that Back doesn't lead to it again.
    if (isWanted()) await router.replace({ name: '404' })
  }
}
