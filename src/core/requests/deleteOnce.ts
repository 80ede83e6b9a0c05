import { dismissRequestFailure } from './requestFailure'

/**
 * Waits for a deletion. If it fails, `isThere` checks whether the entry still exists. If the entry is gone, the
 * deletion has worked, and only its reply was lost.
 */
export async function deleteOnce(deletion: Promise<unknown>, isThere: () => Promise<boolean>): Promise<void> {
  try {
    await deletion
  } catch (error) {
    if (await isThere()) throw error
    dismissRequestFailure()
  }
}
