import { readFile } from 'node:fs/promises'

const built = (path) => new URL(`../dist/${path}`, import.meta.url)

/**
 * Returns a Node request handler that sends the website's server-rendered pages. `addresses.address` is the website's
 * URL, and `addresses.backEnd` is the back end's. By default, both come from the settings.
 */
export async function createPages(addresses = {}) {
  const [page, manifest, { createSite }] = await Promise.all([
    readFile(built('website/index.html'), 'utf8'),
    readFile(built('website/.vite/ssr-manifest.json'), 'utf8'),
    import(built('server/server.js').href),
  ])
  const answer = await createSite({ ...addresses, page, files: JSON.parse(manifest) })

  return async function answerPage({ headers, originalUrl, url, method }, response) {
    const address = `http://${headers.host}${originalUrl ?? url}`
    // `new Request` throws for a host with a user name, as in "name@host", although `URL.canParse` accepts it.
    if (headers.host?.includes('@') || !URL.canParse(address)) return void response.writeHead(400).end()
    const reply = await answer(new Request(address, { headers }))
    response.writeHead(reply.status, Object.fromEntries(reply.headers))
    response.end(method === 'HEAD' ? undefined : await reply.text())
  }
}
