import { tellFailure } from '@/core/notices/tellFailure'
import type { Load } from '@/core/requests/useLoad'

/**
 * Loads a list again after a change was saved. The old list stays visible meanwhile. If the load fails, the list offers
 * to retry.
 */
export async function refreshList<Reply>(load: Load<Reply>, ask: () => Promise<Reply>): Promise<void> {
  try {
    load.reply = await ask()
  } catch (error) {
    load.status = 'failed'
    tellFailure(error)
  }
}
