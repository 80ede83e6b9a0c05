import { config } from '@/core/config'
import { sendApiRequest, type RequestOptions } from './request'
import { logFailure } from '@/core/notices/tellFailure'

type Service = keyof typeof config.MODULE_PATHS
type Options = Omit<RequestOptions, 'path' | 'modulePath' | 'type' | 'data'>

/** The timeout for an upload, in milliseconds. A slow connection may send only 50 bytes per millisecond. */
export const uploadTimeout = (file: File | null) => Math.max(5 * 60_000, (file?.size ?? 0) / 50)

export const get = <Reply>(service: Service, path: string, options?: Options): Promise<Reply> =>
  send(service, { path, type: 'GET', ...options })

export const post = <Reply>(
  service: Service,
  path: string,
  data?: unknown,
  options?: Options,
): Promise<Reply> => send(service, { path, type: 'POST', data, ...options })

const send = <Reply>(service: Service, options: RequestOptions): Promise<Reply> =>
  sendApiRequest<Reply>({ ...options, modulePath: config.MODULE_PATHS[service] })

/** Loads data that a screen can do without. A failure is only logged, and the result is undefined. */
export async function optional<Reply>(ask: () => Promise<Reply>): Promise<Reply | undefined> {
  try {
    return await ask()
  } catch (error) {
    logFailure(error)
  }
}
