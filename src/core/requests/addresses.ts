import { config } from '@/core/config'

function parsed(address: string): URL | undefined {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

/** Whether a text is a full http or https URL, so that it can be used as a link. */
export function isWebAddress(text: unknown): boolean {
  return typeof text === 'string' && ['http:', 'https:'].includes(parsed(text)?.protocol ?? '')
}

/** Whether two URLs have the same scheme, host and port. An invalid URL never matches. */
export function isSameOrigin(address: string, other: string): boolean {
  const origin = parsed(address)?.origin
  return origin !== undefined && origin === parsed(other)?.origin
}

/** Whether a URL belongs to one of our own hosts. Only our own hosts may receive the session token. */
export function isOwnAddress(address: string): boolean {
  return [config.APP_BASE_PATH, config.WEBSITE_BASE_PATH, config.UPLOADS_BASE_DOMAIN].some((own) =>
    isSameOrigin(address, own),
  )
}
