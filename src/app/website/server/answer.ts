import { getCompanyByCode } from '@/core/partners/currentCompany'
import { areaAt } from '@/core/navigation/page'
import type { SsrVariables } from '@/core/ssrVariables'
import { loadTexts } from '@/i18n'
import { renderPage } from './renderPage'
import { loadQuasarTexts } from './quasarTexts'
import { createTemplate } from './template'

interface Surroundings {
  /** The values that all pages share. Each page gets a copy, to which the values of its own request are added. */
  variables: SsrVariables
  /** The HTML of the browser's build, whose "#app" is empty. */
  page: string
  /** For each source file, the built files that the browser needs. */
  files: Record<string, string[]>
  run: (variables: SsrVariables, work: () => Promise<Response>) => Promise<Response>
}

/** How many pages may render at once. If the back end answers slowly, more pages would take up too much memory. */
const mostAtOnce = 50

/** How long a page may take to render, in milliseconds. Until then, the visitor sees a white page. */
const longestWait = 5000

/**
 * Returns the function that answers a request: with the rendered page, or with an empty one that the browser renders.
 */
export async function createAnswer({ variables, page, files, run }: Surroundings) {
  // A component may start a request without waiting for it. If that fails, Node would end the whole server.
  globalThis.process.on('unhandledRejection', logWithoutData)
  await Promise.all([loadTexts(), loadQuasarTexts()])
  const fillTemplate = createTemplate(page, files)
  const emptyPage = (status: number) => htmlReply(page, status)
  let running = 0

  return async function answer(request: Request): Promise<Response> {
    const { hostname, pathname, search } = new URL(request.url)
    if (areaAt(pathname)) return emptyPage(200)
    // A process that renders nothing else has no queue. If a request seems to have waited, the proxy's clock is slow.
    if (running >= mostAtOnce || (running > 0 && hasWaited(request))) return emptyPage(503)

    const own: SsrVariables = {
      ...variables,
      appHost: hostFor(hostname, variables.appHost),
      locationPath: pathname,
      language: request.headers.get('accept-language') ?? '',
      replies: {},
    }
    running++
    let timer: ReturnType<typeof setTimeout>
    const timeIsUp = new Promise<Response>((resolve) => {
      timer = setTimeout(() => resolve(emptyPage(503)), longestWait)
    })
    const rendering = run(own, async () => {
      try {
        const rendered = await renderPage(pathname + search, request.headers)
        if (!rendered) return emptyPage(200)
        if ('location' in rendered) return redirect(rendered.location)
        return htmlReply(fillTemplate(rendered), own.status ?? 200)
      } catch (error) {
        logWithoutData(error)
        return emptyPage(500)
      } finally {
        clearTimeout(timer)
        // The next request in the queue arrives only after this page, and must still find the process busy.
        setTimeout(() => running--, 50)
      }
    })
    return Promise.race([rendering, timeIsUp])
  }
}

/**
 * Whether a request has already waited too long. While this process is busy, new connections wait in a queue that Node
 * can't see, so the proxy's `X-Request-Start` says when the request came, in seconds. Without it, the result is false.
 */
function hasWaited({ headers }: Request): boolean {
  const start = Number(headers.get('x-request-start'))
  return start > 0 && Date.now() - start * 1000 > longestWait
}

/**
 * Returns the website's own host, or a host such as "partner.orvia.example" on a partner's site. The requested host
 * isn't used directly, because visitors can forge it.
 */
function hostFor(visited: string, own: string): string {
  const [label = ''] = visited.split('.')
  return own.startsWith(`${label}.`) || !getCompanyByCode(label) ? own : `${label.toLowerCase()}.${own}`
}

const htmlReply = (html: string, status: number) =>
  new Response(html, {
    status,
    headers: {
      'Content-Type': 'text/html; charset=utf-8',
      ...varying,
      // A proxy mustn't keep this page for the next visitors: by then, rendering may work again.
      ...(status >= 500 && { 'Cache-Control': 'no-store' }),
    },
  })

const redirect = (location: string) =>
  new Response(null, {
    status: 302,
    headers: {
      Location: location,
      ...varying,
      // This replaces a deleted profile in the proxy's cache, which would otherwise show it again during a failure.
      ...(location.endsWith('/404') && { 'Cache-Control': 's-maxage=60' }),
    },
  })

/** The request headers on which a page depends. Caches must keep one copy for each of their values. */
const varying = { Vary: 'Accept-Language, User-Agent' }

/** Logs an error without its message, which may contain a visitor's personal data. */
function logWithoutData(error: unknown): void {
  const { name = 'Failure', stack = '' } = error instanceof Error ? error : {}
  const places = stack.split('\n').filter((line) => /^\s+at /.test(line))
  console.error([`A page could not be rendered: ${name}`, ...places.slice(0, 5)].join('\n'))
}
