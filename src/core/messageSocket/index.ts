/*
 * Assembles the message socket from a connection, the table of handlers and the receivers that
 * screens register, and provides it to Vue components. An incoming message passes through
 * `receive`, first to its handler, if there is one, and then to the receivers. The connection, the
 * handlers and the public methods share one `service` object and the `showNotification` flag.
 * `init` must be called before messages can arrive.
 */
import { inject, type App } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { book } from '@/core/navigation/appointmentPages'
import { answerHelpRequest, rejectAllHelpRequests, showHelpRequest } from '@/core/notices/helpRequestNotices'
import { logFailure } from '@/core/notices/tellFailure'
import { isCardPage } from '@/core/navigation/page'
import type { PemixRoute } from '@/core/navigation/pemixRoute'
import { get } from '@/core/requests/services'
import { roleOfArea } from '@/core/navigation/roleOfArea'
import { createConnection, type SocketMessage } from './connection'
import { createHandlers } from './incoming'
import { showBookNow, showClientJoin, showSpecialistJoin, type StartableAppointment } from './notices'
import type { MessageSocket, Receiver } from './service'

export type { SocketMessage } from './connection'
export type { StartableAppointment } from './notices'
export type { MessageSocket } from './service'

/** What the message socket needs from the app. */
interface AppContext {
  pemixRoute: PemixRoute
  currentRoute: () => Pick<RouteLocationNormalizedLoaded, 'name' | 'params'>
}

export function createMessageSocket({ pemixRoute, currentRoute }: AppContext): MessageSocket {
  const receivers = new Map<string, Receiver>()
  // `service` is declared further down, so the handlers get a function that reads it only when a
  // message is handled.
  const handlers = createHandlers(() => service)
  // A reconnection goes through `start` too, so it respects the card page and reads the setting
  // again.
  const connection = createConnection(receive, () => start(true))
  let showNotification = false

  function start(isReconnection: boolean): void {
    // On a card page neither the setting is requested nor a connection opened.
    if (isCardPage()) return
    // The connection doesn't wait for this setting. Until the reply comes, and also if the request
    // fails, the flag keeps its previous value, which is false at first, so new chat messages show
    // no notice.
    get('PEMIX_V2', '/client/showMessageNotification', { inBackground: true }).then((setting) => {
      showNotification = !!setting
    }, logFailure)
    connection.open(isReconnection)
  }

  function receive(message: SocketMessage): void {
    // `Object.hasOwn` keeps a type such as "toString" from finding a method that every object
    // inherits. A type without a handler still reaches the receivers.
    const handle = Object.hasOwn(handlers, message.type) && handlers[message.type as keyof typeof handlers]
    if (handle) handle(message.data as never, message as never)
    receivers.forEach((receiver) => receiver(message))
  }

  const service: MessageSocket = {
    init: () => start(false),
    send: connection.send,
    isLost: connection.isLost,
    addCallBack: (key, receiver) => void receivers.set(key, receiver),
    getShowNotification: () => showNotification,
    setShowNotification(isWanted) {
      showNotification = isWanted
    },

    respondToNotification: answerHelpRequest,
    removeAll: rejectAllHelpRequests,
    addProactiveSearchNotification: showHelpRequest,

    // The argument's type decides which notice is shown: a plain id is for a client, an object for
    // a specialist. The role isn't read.
    showJoinNotification(appointment: string | StartableAppointment) {
      if (typeof appointment === 'string') showClientJoin(appointment)
      else showSpecialistJoin(appointment)
    },

    showBookNowNotification(appUuid, specialist, isNew) {
      const { name, params } = currentRoute()
      // The offer is dropped only if the wizard is open for this same appointment. A wizard for
      // another one doesn't prevent it.
      if (roleOfArea() === 'prov' || (name === 'bookingWizard' && params.appId === appUuid)) return false
      showBookNow(isNew, () => {
        if (appUuid === 'none') pemixRoute({ name: 'appointments', params: { tab: 'list' } })
        else book(pemixRoute, { appUuid, specialist })
      })
      return true
    },
  }
  return service
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $wsObj: MessageSocket
  }
}

/** Vue plugin that provides the message socket as `$wsObj`, and to `useWsObj`. */
export const messageSocket = {
  install(app: App) {
    const { globalProperties } = app.config
    // Both functions look up the router when they are called, so it may be added to the app after
    // this plugin.
    globalProperties.$wsObj = createMessageSocket({
      pemixRoute: (target) => globalProperties.$pemixRoute(target),
      currentRoute: () => globalProperties.$router.currentRoute.value,
    })
    app.provide('wsObj', globalProperties.$wsObj)
  },
}

/**
 * `inject` needs an active component or app context, so call this during a component's setup.
 */
export function useWsObj(): MessageSocket {
  const service = inject<MessageSocket>('wsObj')
  if (!service) throw new Error('The message socket is not installed')
  return service
}
