/*
 * Passes push notifications to the app's handlers. Tapped ones go through a mailbox, so a tap that
 * comes before the app listens is kept. Arriving ones go straight to the handlers registered so
 * far, and a toast shows them otherwise.
 */
import type { PushNotification } from '@/plugins/push'
import { createMailbox } from './mailbox'
import { toast } from './toast'

type Arrival = { notification: PushNotification; preventDefault(): void }

const tapped = createMailbox<PushNotification>('notices')
const arrivalHandlers: ((event: Arrival) => void)[] = []

export const push: ShellPlugins['OneSignal'] = {
  initialize: () => {},
  login: () => {},
  Notifications: {
    requestPermission: async () => true,
    addEventListener(name: 'click' | 'foregroundWillDisplay', handler: (event: Arrival) => void) {
      if (name === 'click')
        tapped.listen((notification) => handler({ notification, preventDefault: () => {} }))
      else arrivalHandlers.push(handler)
    },
  },
}

export const tapNotice = tapped.deliver

/** Shows a notice that arrives while the app is open, unless the app calls `preventDefault`. */
export function receiveNotice(notification: PushNotification) {
  let wanted = true
  const event = { notification, preventDefault: () => (wanted = false) }
  // The handlers run synchronously, so `preventDefault` must be called before they return. After
  // an `await` it comes too late to stop the toast.
  arrivalHandlers.forEach((handler) => handler(event))
  if (wanted) toast.showWithOptions({ message: notification.title ?? '', duration: 'long', position: 'top' })
}
