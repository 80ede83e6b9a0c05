import { config } from '@/core/config'

function parsed(address: string): URL | undefined {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

/** Whether a text from outside is a full http or https address, and so may become a link. */
export function isWebAddress(text: unknown): boolean {
  return typeof text === 'string' && ['http:', 'https:'].includes(parsed(text)?.protocol ?? '')
}

/** Whether two addresses share scheme, host and port; an empty one shares them with none. */
export function isSameOrigin(address: string, other: string): boolean {
  const origin = parsed(address)?.origin
  return origin !== undefined && origin === parsed(other)?.origin
}

/** Whether an address belongs to one of our own hosts, which alone may see the session token. */
export function isOwnAddress(address: string): boolean {
  return [config.APP_BASE_PATH, config.WEBSITE_BASE_PATH, config.UPLOADS_BASE_DOMAIN].some((own) =>
    isSameOrigin(address, own),
  )
}
