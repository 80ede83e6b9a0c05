import { tellFailure } from '@/core/notices/tellFailure'
import { sendApiRequest } from '@/core/requests/request'
import { config } from '@/core/config'
import type { ProactiveSearchInfo, ProactiveSearchProgress, ProactiveSearchQuery } from '@/types/helpRequest'

const { PEMIX_V2, PEMIX_PUBLIC_V2 } = config.MODULE_PATHS

let lastRequest: Promise<unknown> = Promise.resolve()

/** One after the other: a save that overtook a later one, or the deletion, would bring an old request back. */
function askProgress(type: 'GET' | 'POST' | 'DELETE', data?: ProactiveSearchProgress) {
  const request = lastRequest
    .then(() =>
      sendApiRequest<ProactiveSearchProgress>({ type, modulePath: PEMIX_PUBLIC_V2, path: '/getHelp', data }),
    )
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
  sendApiRequest<ProactiveSearchInfo>({
    type: 'GET',
    modulePath: PEMIX_V2,
    path: '/clientDashboard/proactiveSearchInfo',
    timeout,
  })

export const postStartProactiveSearch = (data: ProactiveSearchQuery) =>
  sendApiRequest<{ reached: number; totalMinutes: number }>({
    modulePath: PEMIX_V2,
    path: '/client/startProactiveSearch',
    data,
    timeout,
  })
