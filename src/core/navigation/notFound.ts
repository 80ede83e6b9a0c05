import { useRouter } from 'vue-router'
import { TransportError } from '@/core/requests/request'

/** Whether a request failed because what it asked for doesn't exist. */
export const isMissing = (error: unknown) => error instanceof TransportError && error.status === 404

/**
 * For the failed request of what an address names: one that doesn't exist leads to "not found", unless the user has
 * gone on meanwhile. Any other failure is thrown again.
 */
export function useNotFound() {
  const router = useRouter()
  return async (error: unknown, isWanted: () => boolean): Promise<void> => {
    if (!isMissing(error)) throw error
    // Replaced, so that Back doesn't land here again.
    if (isWanted()) await router.replace({ name: '404' })
  }
}
