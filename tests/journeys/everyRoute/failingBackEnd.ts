import type { Page } from '@playwright/test'

const backEndPaths = ['rest', 'Auth', 'api', 'form', 'public-assets']

/** The requests that the app sends when it starts. */
const startRequests = ['/public/islogged', '/user/details/', '/user/roles', '/account/newTerms']

/**
 * Answers all requests to the back end with status 500. Only the requests that the app needs to start work once after
 * each page load. `page.route` isn't used here, because it disables the browser's cache and reports requests late.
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
    // This fails if the page has been left in the meantime, which doesn't matter.
    answered.catch(() => {})
  })
  await session.send('Fetch.enable', {
    patterns: [
      { resourceType: 'Document' },
      ...backEndPaths.map((path) => ({ urlPattern: `*:${new URL(origin).port}/${path}/*` })),
    ],
  })
}
