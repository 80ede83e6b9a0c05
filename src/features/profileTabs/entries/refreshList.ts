import { tellFailure } from '@/core/notices/tellFailure'
import type { Load } from '@/core/requests/useLoad'

/** Asks for a list again after a stored change, while its cards stay. A failure offers "Retry": the change stands. */
export async function refreshList<Reply>(load: Load<Reply>, ask: () => Promise<Reply>): Promise<void> {
  try {
    load.reply = await ask()
  } catch (error) {
    load.status = 'failed'
    tellFailure(error)
  }
}
