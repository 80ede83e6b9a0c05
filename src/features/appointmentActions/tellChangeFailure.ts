import { eventBus } from '@/core/eventBus'
import { tellFailure } from '@/core/notices/tellFailure'
import { hadNoReply } from '@/core/requests/transport'

/** Without a reply the change may have been made, and to repeat it could undo it: the lists look again. */
export function tellChangeFailure(error: unknown): void {
  tellFailure(error)
  if (hadNoReply(error)) eventBus.emit('reload')
}
