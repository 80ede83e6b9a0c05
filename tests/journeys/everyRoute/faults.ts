import type { Page, Response } from '@playwright/test'
import type { App } from 'vue'
import type { AppRoot } from './addresses'

/** Collects problems that can't be seen on the page. The returned function lists those since its last call. */
export async function watchFaults(page: Page, origin: string): Promise<() => Promise<string[]>> {
  const faults: (string | Promise<string | undefined>)[] = []

  await page.addInitScript(raiseLoggedErrors)
  page.on('pageerror', ({ message }) => faults.push(`page error: ${message}`))
  page.on('console', (message) => {
    const key = /^Translation not found for locale en and key (.*)/.exec(message.text())?.[1]
    if (key) faults.push(`English lacks the text "${key}"`)
  })
  page.on('response', (reply) => faults.push(nameIfUnknown(reply)))
  // Requests to another host name are fine if the port is the same: the app and the website load some pictures from
  // each other.
  const { port } = new URL(origin)
  page.on('request', (request) => {
    const isForAnotherHost = request.url().startsWith('http') && new URL(request.url()).port !== port
    if (isForAnotherHost && !request.isNavigationRequest()) faults.push(`asks another host: ${request.url()}`)
  })

  return async () => (await Promise.all(faults.splice(0))).filter((fault) => fault !== undefined)
}

async function nameIfUnknown(reply: Response): Promise<string | undefined> {
  const request = reply.request()
  if (await isUnknown(reply)) return `the local back end doesn’t know ${request.method()} ${request.url()}`
}

async function isUnknown(reply: Response): Promise<boolean> {
  // For a path that doesn't exist, the server replies with the app's HTML page. Only page loads may get this page.
  if (reply.ok()) {
    const isOwnPage = !!reply.headers()['content-type']?.includes('text/html') && 'etag' in reply.headers()
    return isOwnPage && !reply.request().isNavigationRequest()
  }
  if (reply.status() !== 404) return false
  // The back end also replies with status 404 if only a record is missing, which isn't a fault. The text differs then.
  const text = await reply.text().catch(() => '')
  return !text || text.includes('has no answer for')
}

/** Runs in the page before the app, and turns the errors that would only be logged into page errors. */
function raiseLoggedErrors(): void {
  const raise = (error: unknown) =>
    reportError(error instanceof Error ? error : new Error(`Nothing caught ${JSON.stringify(error)}`))

  // Vue, the router and many `catch` blocks only log errors. Two of these are expected: a failed request, and a visitor
  // who must log in first.
  const isExpected = ({ name, message }: Error) => name === 'TransportError' || message === 'Not logged in'
  const log = console.error
  console.error = (...values: unknown[]) => {
    values.filter((value) => value instanceof Error && !isExpected(value)).forEach(raise)
    log(...values)
  }

  // If an error reaches the error handler of Vue or of the window, nothing has caught it. So here even a failed request
  // is a fault.
  Object.defineProperty(HTMLElement.prototype, '__vue_app__', {
    set(this: AppRoot, app: App) {
      Object.defineProperty(this, '__vue_app__', { value: app, configurable: true })
      app.config.errorHandler = raise
    },
  })
  window.addEventListener('unhandledrejection', (event) => {
    event.preventDefault()
    raise(event.reason)
  })

  // The fake clock would hide errors that are thrown in timers.
  for (const name of ['setTimeout', 'setInterval', 'requestAnimationFrame'] as const) {
    const schedule = window[name] as (...values: unknown[]) => number
    const guarded =
      (callback: (...values: unknown[]) => void) =>
      (...values: unknown[]) => {
        try {
          callback(...values)
        } catch (error) {
          raise(error)
        }
      }
    Object.assign(window, {
      [name]: (callback: () => void, ...rest: unknown[]) => schedule(guarded(callback), ...rest),
    })
  }
}
