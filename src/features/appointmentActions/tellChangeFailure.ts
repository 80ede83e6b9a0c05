import { eventBus } from '@/core/eventBus'
import { tellFailure } from '@/core/notices/tellFailure'
import { hadNoReply } from '@/core/requests/transport'

/** Shows why a change failed. If there was no reply, it may still have been saved, so the lists are reloaded. */
export function tellChangeFailure(error: unknown): void {
  tellFailure(error)
  if (hadNoReply(error)) eventBus.emit('reload')
}
