import type { App } from 'vue'
import type { HelpRequest } from '@/types/helpRequest'
import { eventBus } from '@/core/eventBus'
import { post } from '@/core/requests/services'
import { hadNoReply } from '@/core/requests/transport'
import { getI18n, getStore } from '@/core/sharedInstances'
import { announce } from './announce'
import { notify } from './notify'
import { logFailure, tellFailure, tellMaybeSent } from './tellFailure'

type RequestId = HelpRequest['proSearchID']

const text = (key: string) => getI18n().t(key)
const codeOf = (id: RequestId) => `PROACTIVE_SEARCH_${id}`
const closeNotice = (id: RequestId) => eventBus.emit('newUserNotificationClose', codeOf(id))

const storedRequests = () => getStore().getters['proactiveSearch/proNotifications']
const loadRequests = () => getStore().dispatch('proactiveSearch/getProNotifications', true)
const isIn = (requests: HelpRequest[], id: RequestId) =>
  requests.some(({ proSearchID }) => proSearchID === id)

/**
 * Shows a client's request for help to a specialist. The notice closes when the request is answered or no longer open.
 */
export function showHelpRequest(request: HelpRequest): void {
  loadRequests().catch(logFailure)

  const id = request.proSearchID
  const code = codeOf(id)
  const onClose = (closed: string) => closed === code && dismiss()
  eventBus.on('newUserNotificationClose', onClose)
  const dismiss = announce({
    onDismiss: () => eventBus.off('newUserNotificationClose', onClose),
    code,
    // Without `group`, the requests of two clients with the same name would be shown as one notice.
    group: code,
    color: 'info',
    timeout: 120,
    closeBtn: text('generic.close'),
    message: `${request.clientName ?? ''} ${text('generic.needsYourHelp')}`,
    caption: request.message,
    actions: [
      {
        label: text('generic.reply'),
        color: 'white',
        handler: () => void eventBus.emit('replyMessage', request),
      },
      {
        label: text('appointments.reject'),
        color: 'white',
        handler() {
          void answerHelpRequest(id, '')
          closeNotice(id)
        },
      },
    ],
  })
}

/**
 * Answers a client's request for help. An empty text rejects the request. Like `rejectAllHelpRequests`, this function
 * tells the user the outcome, and resolves with false after a failure.
 */
export async function answerHelpRequest(id: RequestId, answer: string): Promise<boolean> {
  try {
    await post('PEMIX_V2', '/specialist/respondToProactiveSearch', { id, data: answer })
    notificationsHelper.removeNotification(id)
    tellSuccess(answer ? 'messages.infoMessageSent' : 'quicksearch.questionRejected')
    return true
  } catch (error) {
    // If a rejection fails, the specialist can simply reject again, so the usual error notice is enough.
    if (answer) await tellAnswerFailure(id, error)
    else tellFailure(error)
    return false
  }
}

export async function rejectAllHelpRequests(ids: RequestId[]): Promise<boolean> {
  try {
    await post('PEMIX_V2', '/specialist/rejectAllProactiveSearch', ids)
    ids.forEach(notificationsHelper.removeNotification)
    tellSuccess('messages.allRemoved')
    return true
  } catch (error) {
    tellFailure(error)
    return false
  }
}

function tellSuccess(key: string): void {
  notify.success({ title: text('generic.success'), text: text(key) })
}

async function tellAnswerFailure(id: RequestId, error: unknown): Promise<void> {
  // This also updates the list of requests: the specialist may have answered this one on another device.
  const isOpen = loadRequests().then(
    (requests) => isIn(requests, id),
    () => false,
  )
  if (hadNoReply(error) && !(await isOpen)) tellMaybeSent(error)
  else tellFailure(error)
}

/** The requests for help that are in the store, with their notices. */
export const notificationsHelper = {
  /**
   * Loads the clients' requests for help, and calls `show` for each of them. With `onlyNew`, it always asks the back end,
   * and leaves out the requests that the store held before.
   */
  async init(show: (request: HelpRequest) => void, onlyNew = false): Promise<void> {
    const known = onlyNew ? storedRequests() : []
    try {
      const requests = await getStore().dispatch('proactiveSearch/getProNotifications', onlyNew)
      requests.filter(({ proSearchID }) => !isIn(known, proSearchID)).forEach(show)
    } catch (error) {
      console.error(error)
    }
  },
  removeNotification(id: RequestId): void {
    closeNotice(id)
    getStore().commit('proactiveSearch/removeNotification', id)
  },
  removeAllNotifications(): void {
    storedRequests().forEach(({ proSearchID }) => closeNotice(proSearchID))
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
    Object.defineProperty(globalProperties, 'proNotifications', { get: storedRequests })
  },
}
