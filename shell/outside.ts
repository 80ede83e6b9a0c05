import type { PushNotification } from '@/plugins/push'
import type { CordovaEvent } from '@/plugins/cordova'
import { openLink } from './deepLinks'
import { fire } from './events'
import { receiveNotice, tapNotice } from './push'

/**
 * Events from outside the app that the developer page `/_local` can trigger. Tests send `{ type, data }` to
 * `/_local/fire`.
 */
const events = {
  shellEvent: (name: CordovaEvent) => fire(name),
  link: (address: string) => openLink(address),
  noticeTapped: (notice: PushNotification) => tapNotice(notice),
  noticeArrived: (notice: PushNotification) => receiveNotice(notice),
}

export function listenToOutside() {
  const socket = new WebSocket(`${location.origin.replace('http', 'ws')}/_local/cordova`)
  socket.onmessage = ({ data }) => {
    const event: { type: keyof typeof events; data: never } = JSON.parse(data)
    events[event.type]?.(event.data)
  }
  socket.onclose = () => setTimeout(listenToOutside, 5000)
}
