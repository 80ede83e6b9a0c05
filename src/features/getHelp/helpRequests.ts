import { logFailure, tellFailure } from '@/core/notices/tellFailure'
import { sendApiRequest } from '@/core/requests/request'
import { config } from '@/core/config'
import { get, post } from '@/core/requests/services'
import type { ProactiveSearchInfo, ProactiveSearchProgress, ProactiveSearchQuery } from '@/types/helpRequest'

const modulePath = config.MODULE_PATHS.PEMIX_PUBLIC_V2

let lastRequest: Promise<unknown> = Promise.resolve()

/**
 * Sends the requests for the saved progress one after the other. Otherwise, a slow save could arrive after the deletion
 * and bring back old progress. If a request fails, a notice is shown, except for a request in the background.
 */
function askProgress(type: 'GET' | 'POST' | 'DELETE', data?: ProactiveSearchProgress, inBackground = false) {
  const options = {
    type,
    modulePath,
    path: '/getHelp',
    data,
    inBackground,
    suppressNotifyErrors: inBackground,
  }
  const request = lastRequest.then(() => sendApiRequest<ProactiveSearchProgress>(options))
  lastRequest = request.catch(inBackground ? logFailure : tellFailure)
  return request
}

export const getProgress = () => askProgress('GET').catch(() => undefined)
export const deleteProgress = () => void askProgress('DELETE').catch(() => {})

export const saveProgress = (progress: ProactiveSearchProgress, inBackground?: boolean) =>
  askProgress('POST', progress, inBackground)

/** In milliseconds. The timeout is short, because the user may wait for both requests below, one after the other. */
const timeout = 20_000

/** With `inBackground`, a failure shows no notice. */
export const proSearchInfo = (inBackground = false) =>
  get<ProactiveSearchInfo>('PEMIX_V2', '/clientDashboard/proactiveSearchInfo', {
    timeout,
    inBackground,
    suppressNotifyErrors: inBackground,
  })

export const postStartProactiveSearch = (data: ProactiveSearchQuery) =>
  post<{ reached: number; totalMinutes: number }>('PEMIX_V2', '/client/startProactiveSearch', data, {
    timeout,
  })
