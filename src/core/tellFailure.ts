import { notify } from './notify'
import { TransportError, type ApiErrorBody } from './request'
import { getI18n } from './sharedInstances'

/**
 * For screens whose request failed. The request function has shown every refusal; this adds the notice for a request
 * that got no reply. The error holds all that was sent, passwords too, so the console gets its codes alone.
 */
export function tellFailure(error: unknown): void {
  const { status, response } = error instanceof TransportError ? error : {}
  const body = (response?.data ?? error) as ApiErrorBody | undefined
  console.error('A request failed', { status, errorCode: body?.errorCode })
  if (status === 0) notify.error({ title: getI18n().t('generic.serverError') })
}
