import { eventBus } from '@/core/eventBus'
import { notify, type Dismiss, type NotifyOptions } from './notify'

/** Shows a notice, and emits an event so that the open page can react to it, too. */
export function announce(notice: NotifyOptions): Dismiss {
  eventBus.emit('newUserNotification', notice)
  return notify.custom(notice)
}
