import type { Plugin } from 'vite'

/** Has the development server answer with the website's page where it would give the phone app's. */
export function websitePage(): Plugin {
  return {
    name: 'orvia:website-page',
    apply: 'serve',
    configureServer: (server) => () => {
      server.middlewares.use((request, _, next) => {
        if (request.url?.split('?', 1)[0] === '/index.html') request.url = '/website.html'
        next()
      })
    },
  }
}
