// Serves the public website in a deployment: the files that `npm run build` has made, and the server-rendered pages.
import { createServer } from 'node:http'
import { fileURLToPath } from 'node:url'
import sirv from 'sirv'
import { createPages } from './websitePages.mjs'

const serveFile = sirv(fileURLToPath(new URL('../dist/website', import.meta.url)), {
  // The addresses of the video sessions' pages don't end with ".html", but their files do.
  extensions: ['html'],
  setHeaders: (response, path) => {
    // The name contains a hash of the file's content, so browsers can keep the file forever.
    if (/-[\w-]{8}\.\w+$/.test(path))
      response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
  },
})
const answerPage = await createPages()
const port = Number(process.env.PORT ?? 8080)
createServer((request, response) => {
  // `sirv` throws for a range such as "bytes=10-5", which would end this process. Browsers only need ranges for long
  // media files, and the website has none.
  delete request.headers.range
  const renderPage = () => answerPage(request, response)
  // "/" must be rendered, too. `serveFile` would answer with the build's empty `index.html`.
  if (/^\/(\?|$)/.test(request.url)) renderPage()
  // There are no pages below "/assets". Without a third argument, `serveFile` answers a missing file with a plain 404.
  else if (request.url.startsWith('/assets/')) serveFile(request, response)
  else serveFile(request, response, renderPage)
}).listen(port)
console.log(`The website answers on port ${port}`)
