import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { html, raw } from 'hono/html'
import { partialReply } from '../../files/ranges'
import { scriptReply } from '../../files/replies'
import { routes } from '../../server/routes'
import frameScript from './frameScript.js?raw'
import playerScript from './playerScript.js?raw'
import { tones } from './tones'

/** Stands in for the hosted player: its script, the page in the iframe, and the files that it plays. */
export const playerRoutes = routes()

playerRoutes.get('/_local/player.js', () => scriptReply(playerScript))

playerRoutes.get('/_local/stream/:recording', (c) => {
  // The picture's URL isn't encoded, so everything after `?poster=` belongs to it.
  const [, poster] = c.req.url.split('?poster=')
  return c.html(
    html`<!doctype html>
      <html lang="en">
        <title>Player</title>
        <style>
          body {
            margin: 0;
          }
          video {
            display: block;
            width: 100vw;
            height: 100vh;
          }
        </style>
        <video
          controls
          playsinline
          src="/_local/recording/${encodeURIComponent(c.req.param('recording'))}"
          poster="${poster}"
        ></video>
        <script>
          ${raw(frameScript)}
        </script>
      </html>`,
  )
})

const clips = ['breathing-60s.webm', 'waves-90s.webm']

playerRoutes.get('/_local/recording/:name', (c) => {
  const name = c.req.param('name')
  const [, seconds] = /^tones-(\d{1,3})s\.wav$/.exec(name) ?? []
  if (seconds) return partialReply(tones(Number(seconds)), c.req.header('Range'))
  if (!clips.includes(name)) return c.text('There is no such file', 404)

  // If the path stood in `new URL` itself, Vite would take the file for an asset of the page.
  const clip = `clips/${name}`
  const bytes = new Uint8Array(readFileSync(fileURLToPath(new URL(clip, import.meta.url))))
  const read = (start: number, end: number) => bytes.slice(start, end)
  return partialReply({ type: 'video/webm', size: bytes.length, read }, c.req.header('Range'))
})
