import type { Page, Response } from '@playwright/test'
import type { App } from 'vue'
import type { AppRoot } from './addresses'

/** Listens for what goes wrong unseen. The function that it gives tells what has since it was last called. */
export async function watchFaults(page: Page, origin: string): Promise<() => Promise<string[]>> {
  const faults: (string | Promise<string | undefined>)[] = []

  await page.addInitScript(raiseLoggedErrors)
  page.on('pageerror', ({ message }) => faults.push(`page error: ${message}`))
  page.on('console', (message) => {
    const key = /^Translation not found for locale en and key (.*)/.exec(message.text())?.[1]
    if (key) faults.push(`English lacks the text "${key}"`)
  })
  page.on('response', (reply) => faults.push(nameIfUnknown(reply)))
  // The app and the website share their server's port, and some pictures lie with the other.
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
  // Outside the back end's own paths, the server answers anything with the app's page.
  if (reply.ok()) {
    const isOwnPage = !!reply.headers()['content-type']?.includes('text/html') && 'etag' in reply.headers()
    return isOwnPage && !reply.request().isNavigationRequest()
  }
  if (reply.status() !== 404) return false
  // A route that finds no record says so in words of its own.
  const text = await reply.text().catch(() => '')
  return !text || text.includes('has no answer for')
}

/** Runs in the page before the app, and turns the errors that would only be logged into page errors. */
function raiseLoggedErrors(): void {
  const raise = (error: unknown) =>
    reportError(error instanceof Error ? error : new Error(`Nothing caught ${JSON.stringify(error)}`))

  // Vue, the router and many a `catch` log what they meet. Only a failed request is nobody's mistake, nor is a visitor's
  // who is sent to the login.
  const isExpected = ({ name, message }: Error) => name === 'TransportError' || message === 'Not logged in'
  const log = console.error
  console.error = (...values: unknown[]) => {
    values.filter((value) => value instanceof Error && !isExpected(value)).forEach(raise)
    log(...values)
  }

  // But it is one when it gets as far as Vue's own handler, or the window's.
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

  // The test's clock would keep a timer's error to itself.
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
