// The public website alone, as a deployment runs it after `npm run build`: its files, and its pages as they are drawn.
import { createServer } from 'node:http'
import { fileURLToPath } from 'node:url'
import sirv from 'sirv'
import { createPages } from './websitePages.mjs'

const serveFile = sirv(fileURLToPath(new URL('../dist/website', import.meta.url)), {
  // "/" is a page that has to be drawn, not the build's empty one.
  extensions: [],
  setHeaders: (response, path) => {
    if (path.startsWith('/assets/'))
      response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
  },
})
const answerPage = await createPages()
const port = Number(process.env.PORT ?? 8080)
createServer((request, response) => serveFile(request, response, () => answerPage(request, response))).listen(
  port,
)
console.log(`The website answers on port ${port}`)
