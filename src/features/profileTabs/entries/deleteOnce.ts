import { dismissRequestFailure } from '@/core/requests/requestFailure'

/** A deletion that fails may have been carried out, now or at a try before whose reply was lost: the list tells. */
export async function deleteOnce(deletion: Promise<unknown>, isThere: () => Promise<boolean>): Promise<void> {
  try {
    await deletion
  } catch (error) {
    if (await isThere()) throw error
    dismissRequestFailure()
  }
}
