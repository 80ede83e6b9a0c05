import { eventBus } from '@/core/eventBus'
import { tellFailure } from '@/core/notices/tellFailure'
import { hadNoReply } from '@/core/requests/transport'

/**
 * Shows why a change failed. If there was no reply, the change may have been saved nevertheless, and repeating it could
 * undo it. The lists are then reloaded, so that the user sees the current state.
 */
export function tellChangeFailure(error: unknown): void {
  tellFailure(error)
  if (hadNoReply(error)) eventBus.emit('reload')
}
