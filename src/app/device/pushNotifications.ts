import { joinAppointment } from '@/core/navigation/appointmentPages'
import { areaOf, loadPage } from '@/core/navigation/navigation'
import type { NavigationRequest, PemixRoute } from '@/core/navigation/pemixRoute'
import { settings } from '@/core/settings'
import { getStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { phone } from '@/plugins/device'
import { pushService, type PushAdditionalData, type PushNotification } from '@/plugins/push'

/** Asks for permission to show push notifications. Tapping one opens its screen. */
export function initPushNotifications(pemixRoute: PemixRoute): void {
  const service = pushService()
  service.initialize(settings.pushAppId)
  service.Notifications.requestPermission(true).then(
    (accepted) => console.log('User accepted notifications: ', accepted),
    console.error,
  )
  service.Notifications.addEventListener('click', ({ notification }) => {
    handlePushOpened(notification, pemixRoute)
    // The notification's text isn't logged, since it may be a chat message.
    console.log('onPushClicked: ', JSON.stringify(notification.additionalData))
  })
  // While the app is open, `messageSocket/incoming.ts` tells the user about news, so the phone mustn't show the
  // notification, too.
  service.Notifications.addEventListener('foregroundWillDisplay', (event) => {
    event.preventDefault()
    console.log('onPushReceived')
  })
  service.login(phone().uuid)
}

/**
 * What a tap on each kind of notification does. Each function returns the screen to open, or loads another page itself.
 */
const targets: Record<string, (notice: PushAdditionalData) => NavigationRequest | void> = {
  APP_REMINDER: (notice) =>
    parseInt(String(notice.beforeStartMinutes)) > 5 ? openHome() : openVideoSession(notice),
  'APP_STATUS_CHANGED.READY': (notice) => openVideoSession(notice),
  'APP_STATUS_CHANGED.BOOKED': () => ({ name: 'appointments' }),
  'APP_STATUS_CHANGED.CLOSED': () => ({ name: 'appointments' }),
  NEW_MESSAGE_RECEIVED: ({ id = '' }) => ({ name: 'chat-page', params: { partnerId: id } }),
  PROACTIVE_SEARCH: () => ({ name: 'index' }),
}

export function handlePushOpened({ additionalData = {} }: PushNotification, pemixRoute: PemixRoute): void {
  const { tag = '' } = additionalData
  const screen = Object.hasOwn(targets, tag) ? targets[tag]?.(additionalData) : undefined
  // The screens that notifications open are only for signed-in users.
  if (!screen || !getStore().state.userInfo.isLoggedIn) return
  pemixRoute({ ...screen, name: (isSpecialist() ? 'prov-' : '') + screen.name })
}

const isSpecialist = () => getLocalStorage().getItem('userRole') === 'provider'

/** Loads the home page. `goToRoleHome` isn't used, because it would store a role even if nobody is signed in. */
const openHome = () => loadPage(`/${areaOf()}`)

const openVideoSession = ({ appUuid = '' }: PushAdditionalData) => joinAppointment(appUuid, isSpecialist())
