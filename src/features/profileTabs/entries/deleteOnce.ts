import { dismissRequestFailure } from '@/core/requests/requestFailure'

/**
 * Waits for a deletion. If it fails, the entry may be gone nevertheless, because only the reply was lost. `isThere`
 * then loads the list again and looks for the entry.
 */
export async function deleteOnce(deletion: Promise<unknown>, isThere: () => Promise<boolean>): Promise<void> {
  try {
    await deletion
  } catch (error) {
    if (await isThere()) throw error
    dismissRequestFailure()
  }
}
