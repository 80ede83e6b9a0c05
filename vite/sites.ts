import type { IncomingMessage } from 'node:http'
import type { Connect, Plugin } from 'vite'
import { createPages } from '../scripts/websitePages.mjs'

export type Site = 'mobile' | 'website'

/** The app answers on "localhost", the website on "pemix.localhost", a partner's own site on "<its code>.localhost". */
const siteOf = ({ headers }: IncomingMessage): Site =>
  /\.localhost(:\d+)?$/.test(headers.host ?? '') ? 'website' : 'mobile'

const websiteAddressFor = (address: string) => address.replace('://localhost', '://pemix.localhost')

/** Adds `describeSites` to Vite's config, where `scripts/run.mjs` finds it to print the URLs of the sites. */
const addToConfig = (config: object, describeSites: (address: string) => string) =>
  void Object.assign(config, { describeSites })

/**
 * The phone app and the public website are two builds of these sources, each in its own folder of `dist`. The preview
 * server serves both, and chooses by host. The development server serves only the one that it was started for.
 */
export function sites(own: Site): Plugin {
  return {
    name: 'orvia:sites',
    config: (_, { command, isSsrBuild }) => ({
      build: {
        outDir: command === 'build' ? `dist/${isSsrBuild ? 'server' : own}` : 'dist',
        ssrManifest: own === 'website' && !isSsrBuild,
      },
    }),

    // For the website, replaces the phone app's entry file in the HTML pages with the website's entry file.
    transformIndexHtml: {
      order: 'pre',
      handler: (page) =>
        own === 'website' ? page.replace('/src/app/main.ts', '/src/app/website/main.ts') : page,
    },

    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        // Web servers expect the start page to be named "index.html".
        const page = bundle['website.html']
        if (page) page.fileName = 'index.html'
      },
    },

    configureServer({ config, middlewares }) {
      if (own === 'mobile') return addToConfig(config, (address) => `Orvia runs on ${address}`)
      addToConfig(config, (address) => `Orvia's public website runs on ${websiteAddressFor(address)}`)
      return () => middlewares.use(answerFallback(() => '/website.html'))
    },
    configurePreviewServer({ config, middlewares }) {
      addToConfig(
        config,
        (address) => `Orvia runs on ${address}, its public website on ${websiteAddressFor(address)}`,
      )
      middlewares.use((request, _, next) => {
        request.url = `/${siteOf(request)}${request.url}`
        next()
      })
      return () => {
        middlewares.use(renderWebsite())
        middlewares.use(answerFallback((request) => `/${siteOf(request)}/index.html`))
      }
    },
  }
}

/**
 * Sends the page from `pageFor` when no file matches the requested path. Vite itself would send the root folder's
 * `index.html`.
 */
const answerFallback =
  (pageFor: (request: IncomingMessage) => string): Connect.NextHandleFunction =>
  (request, _, next) => {
    if (request.url?.split('?', 1)[0] === '/index.html') request.url = pageFor(request)
    next()
  }

/** Answers requests for the website's pages with server-rendered HTML. */
function renderWebsite(): Connect.NextHandleFunction {
  let pages: ReturnType<typeof createPages> | undefined
  return (request, response, next) => {
    const [path = ''] = request.url?.split('?', 1) ?? []
    // Skips everything but pages. Vite has already changed a page's path to "/index.html" or "/website/index.html".
    if (siteOf(request) !== 'website' || !/^(\/website)?\/index\.html$/.test(path)) return next()
    const { localPort } = request.socket
    pages ??= createPages({
      address: `http://pemix.localhost:${localPort}`,
      backEnd: `http://localhost:${localPort}`,
    })
    pages.then((answer) => answer(request, response)).catch(next)
  }
}
