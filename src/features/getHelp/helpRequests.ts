import { tellFailure } from '@/core/notices/tellFailure'
import { sendApiRequest } from '@/core/requests/request'
import { config } from '@/core/config'
import { get, post } from '@/core/requests/services'
import type { ProactiveSearchInfo, ProactiveSearchProgress, ProactiveSearchQuery } from '@/types/helpRequest'

const modulePath = config.MODULE_PATHS.PEMIX_PUBLIC_V2

let lastRequest: Promise<unknown> = Promise.resolve()

/** One after the other: a save that overtook a later one, or the deletion, would bring an old request back. */
function askProgress(type: 'GET' | 'POST' | 'DELETE', data?: ProactiveSearchProgress) {
  const request = lastRequest
    .then(() => sendApiRequest<ProactiveSearchProgress>({ type, modulePath, path: '/getHelp', data }))
    .catch(tellFailure)
  lastRequest = request
  return request
}

/** These three tell of a failure themselves, and then give nothing. */
export const getProgress = () => askProgress('GET')
export const saveProgress = (progress: ProactiveSearchProgress) => void askProgress('POST', progress)
export const deleteProgress = () => void askProgress('DELETE')

/** Whoever calls for help soon learns that no reply came: she waits for the start, and then for what became of it. */
const timeout = 20_000

export const proSearchInfo = () =>
  get<ProactiveSearchInfo>('PEMIX_V2', '/clientDashboard/proactiveSearchInfo', { timeout })

export const postStartProactiveSearch = (data: ProactiveSearchQuery) =>
  post<{ reached: number; totalMinutes: number }>('PEMIX_V2', '/client/startProactiveSearch', data, {
    timeout,
  })
