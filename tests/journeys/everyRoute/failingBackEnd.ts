import type { Page } from '@playwright/test'

const backEndPaths = ['rest', 'Auth', 'api', 'form', 'public-assets']

/** What a start asks for: session, details, roles and new terms. */
const startRequests = ['/public/islogged', '/user/details/', '/user/roles', '/account/newTerms']

/**
 * Answers every request to the back end with 500, but for those of the start, once for each load of the page.
 * Not by `page.route`, which turns the browser's cache off and tells of requests late.
 */
export async function failAfterTheStart(page: Page, origin: string): Promise<void> {
  const session = await page.context().newCDPSession(page)
  const toCome = new Set<string>()

  session.on('Fetch.requestPaused', ({ requestId, request, resourceType }) => {
    const { pathname } = new URL(request.url)
    const isLoad = resourceType === 'Document'
    if (isLoad) startRequests.forEach((path) => toCome.add(path))

    const isOfTheStart =
      isLoad || startRequests.some((path) => pathname.endsWith(path) && toCome.delete(path))
    const answered = isOfTheStart
      ? session.send('Fetch.continueRequest', { requestId })
      : session.send('Fetch.fulfillRequest', {
          requestId,
          responseCode: 500,
          responseHeaders: [{ name: 'Content-Type', value: 'application/json' }],
          body: btoa(JSON.stringify({ errorMessage: 'Failing on purpose' })),
        })
    // The page may have been left meanwhile.
    answered.catch(() => {})
  })
  await session.send('Fetch.enable', {
    patterns: [
      { resourceType: 'Document' },
      ...backEndPaths.map((path) => ({ urlPattern: `*:${new URL(origin).port}/${path}/*` })),
    ],
  })
}
