// The public website alone, as a deployment runs it after `npm run build`: its files, and its pages as they are drawn.
import { createServer } from 'node:http'
import { fileURLToPath } from 'node:url'
import sirv from 'sirv'
import { createPages } from './websitePages.mjs'

const serveFile = sirv(fileURLToPath(new URL('../dist/website', import.meta.url)), {
  // The pages of the video sessions are opened without it.
  extensions: ['html'],
  setHeaders: (response, path) => {
    // Named after its content, unlike the icons.
    if (/-[\w-]{8}\.\w+$/.test(path))
      response.setHeader('Cache-Control', 'public, max-age=31536000, immutable')
  },
})
const answerPage = await createPages()
const port = Number(process.env.PORT ?? 8080)
createServer((request, response) => {
  const renderPage = () => answerPage(request, response)
  // "/" has to be drawn too: its file is the build's empty page.
  if (/^\/(\?|$)/.test(request.url)) renderPage()
  else serveFile(request, response, renderPage)
}).listen(port)
console.log(`The website answers on port ${port}`)
