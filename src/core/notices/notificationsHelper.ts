import type { App } from 'vue'
import type { HelpRequest } from '@/types/helpRequest'
import { eventBus } from '@/core/eventBus'
import { getStore } from '@/core/sharedInstances'

type RequestId = HelpRequest['proSearchID']
const idOf = ({ proSearchID }: HelpRequest) => proSearchID

export const helpNoticeCode = (id: RequestId) => `PROACTIVE_SEARCH_${id}`
const closeNotice = (id: RequestId) => eventBus.emit('newUserNotificationClose', helpNoticeCode(id))

/** The notices that tell a specialist about clients who ask for help. */
export const notificationsHelper = {
  /**
   * Loads the clients' requests for help, and calls `show` for each of them. With `onlyNew`, it always asks the back end,
   * and leaves out the requests that the store held before.
   */
  async init(show: (request: HelpRequest) => void, onlyNew = false): Promise<void> {
    const { getters, dispatch } = getStore()
    const known = onlyNew ? getters['proactiveSearch/proNotifications'].map(idOf) : []
    try {
      const requests = await dispatch('proactiveSearch/getProNotifications', onlyNew)
      requests.filter((request) => !known.includes(idOf(request))).forEach(show)
    } catch (error) {
      console.error(error)
    }
  },
  removeNotification(id: RequestId): void {
    closeNotice(id)
    getStore().commit('proactiveSearch/removeNotification', id)
  },
  removeAllNotifications(): void {
    for (const { proSearchID } of getStore().getters['proactiveSearch/proNotifications'])
      closeNotice(proSearchID)
    getStore().commit('proactiveSearch/removeAllNotifications')
  },
}

declare module 'vue' {
  interface ComponentCustomProperties {
    $notificationsHelper: typeof notificationsHelper
    readonly proNotifications: HelpRequest[]
  }
}

/**
 * Vue plugin that gives all templates the clients' open requests for help (`proNotifications`), and functions to load
 * and remove them (`$notificationsHelper`).
 */
export const helpRequestNotices = {
  install({ config: { globalProperties } }: App) {
    globalProperties.$notificationsHelper = notificationsHelper
    Object.defineProperty(globalProperties, 'proNotifications', {
      get: () => getStore().getters['proactiveSearch/proNotifications'],
    })
  },
}
