import type { PushNotification } from '@/plugins/push'
import { createMailbox } from './mailbox'
import { toast } from './toast'

type Arrival = { notification: PushNotification; preventDefault(): void }

const tapped = createMailbox<{ notification: PushNotification }>()
const arrived = createMailbox<Arrival>()

export const push: ShellPlugins['OneSignal'] = {
  initialize: () => {},
  login: () => {},
  Notifications: {
    requestPermission: async () => true,
    addEventListener(name: 'click' | 'foregroundWillDisplay', handler: (event: Arrival) => void) {
      if (name === 'click') tapped.listen((event) => handler({ ...event, preventDefault: () => {} }))
      else arrived.listen(handler)
    },
  },
}

export const tapNotice = (notification: PushNotification) => tapped.deliver({ notification })

/** A notice that arrives while the app is in front shows only if the app lets it. */
export function receiveNotice(notification: PushNotification) {
  let wanted = true
  arrived.deliver({ notification, preventDefault: () => (wanted = false) })
  if (wanted) toast.showWithOptions({ message: notification.title ?? '', duration: 'long', position: 'top' })
}
