import { getCompanyByCode } from '@/core/partners/currentCompany'
import { areaAt } from '@/core/navigation/page'
import type { SsrVariables } from '@/core/ssrVariables'
import { loadTexts } from '@/i18n'
import { renderPage } from './renderPage'
import { loadQuasarTexts } from './quasarTexts'
import { createTemplate } from './template'

interface Surroundings {
  /** Those of the site, to which each page adds its own. */
  variables: SsrVariables
  page: string
  files: Record<string, string[]>
  run: (variables: SsrVariables, work: () => Promise<Response>) => Promise<Response>
}

/** Each takes memory until its last load is answered, which a back end in trouble puts off. */
const mostInHand = 50

/** In milliseconds: the visitor looks at a white page meanwhile. */
const longestWait = 5000

/** Answers with the page and its content, or with the empty page that the browser fills. */
export async function createAnswer({ variables, page, files, run }: Surroundings) {
  // What a page doesn't wait for may still fail, and would take the server along.
  globalThis.process.on('unhandledRejection', logWithoutData)
  await Promise.all([loadTexts(), loadQuasarTexts()])
  const fillTemplate = createTemplate(page, files)
  const emptyPage = (status: number) => htmlReply(page, status)
  let inHand = 0

  return async function answer(request: Request): Promise<Response> {
    const { hostname, pathname, search } = new URL(request.url)
    if (areaAt(pathname)) return emptyPage(200)
    if (inHand >= mostInHand) return emptyPage(503)

    const own: SsrVariables = {
      ...variables,
      appHost: hostFor(hostname, variables.appHost),
      locationPath: pathname,
      language: request.headers.get('accept-language') ?? '',
      replies: {},
    }
    inHand++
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
        inHand--
        clearTimeout(timer)
      }
    })
    return Promise.race([rendering, timeIsUp])
  }
}

/** A visitor's host only tells which partner's site is meant. */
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
      // A proxy would give the next visitors a page that could be drawn again by then.
      ...(status >= 500 && { 'Cache-Control': 'no-store' }),
    },
  })

const redirect = (location: string) =>
  new Response(null, { status: 302, headers: { Location: location, ...varying } })

/** What else than the address decides on the reply. */
const varying = { Vary: 'Accept-Language, User-Agent' }

/** Where it broke: a message or an address may tell of the visitor. */
function logWithoutData(error: unknown): void {
  const { name = 'Failure', stack = '' } = error instanceof Error ? error : {}
  const places = stack.split('\n').filter((line) => /^\s+at /.test(line))
  console.error([`A page could not be rendered: ${name}`, ...places.slice(0, 5)].join('\n'))
}
