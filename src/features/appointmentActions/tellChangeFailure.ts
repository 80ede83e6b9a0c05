import { eventBus } from '@/core/eventBus'
import { tellFailure } from '@/core/notices/tellFailure'
import { hadNoReply } from '@/core/requests/transport'

/**
 * Shows why a change failed. Without a reply it may have worked, and repeating it could undo it, so the lists reload.
 */
export function tellChangeFailure(error: unknown): void {
  tellFailure(error)
  if (hadNoReply(error)) eventBus.emit('reload')
}
