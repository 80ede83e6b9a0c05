/*
 * Answers one path of Vite's development server with an HTML page kept in a string, whose script
 * loads the gallery itself.
 */
import type { Plugin } from 'vite'

const page = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
    <title>Orvia: gallery of controls</title>
  </head>
  <body>
    <div id="app"></div>
    <script type="module" src="/src/app/gallery.ts"></script>
  </body>
</html>`

/** Serves the gallery of controls at /gallery, on the development server only. */
export function gallery(): Plugin {
  return {
    name: 'orvia:gallery',
    apply: 'serve',
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        // Drops the query and hash, so `/gallery?a=1` matches too. Other paths go on to the next
        // handler.
        const [path = ''] = request.url?.split(/[?#]/) ?? []
        if (path !== '/gallery') return next()
        response.setHeader('Content-Type', 'text/html')
        // Vite adds its own client script to the page here, which hot reloading needs.
        response.end(await server.transformIndexHtml(path, page))
      })
    },
  }
}
