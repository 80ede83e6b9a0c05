/*
 * Serves a script and a made-up map picture under `/_local`. The script gets the address list put
 * in front of it, while the picture route reads a centre and a size from the query and passes them
 * to `drawMap`, which builds the SVG as a string.
 */
import { pictureReply, scriptReply } from '../files/replies'
import { routes } from '../server/routes'
import { addresses } from './addresses'
import script from './mapScript.js?raw'

export const mapRoutes = routes()

// The outer braces keep `addresses` local to this script's block, where the inserted code can
// still read it.
mapRoutes.get('/_local/maps.js', () =>
  scriptReply(`{ const addresses = ${JSON.stringify(addresses)}\n${script} }`),
)

mapRoutes.get('/_local/map.svg', (c) => {
  // A missing parameter gives `[0]`, so the second number is undefined. The `||` defaults below
  // also replace NaN.
  const numbers = (name: string, between: string) => (c.req.query(name) ?? '').split(between).map(Number)
  const [lat, lng] = numbers('center', ',')
  const [width, height] = numbers('size', 'x')
  return pictureReply(drawMap(lat || 0, lng || 0, width || 374, height || 260))
})

/**
 * Draws invented streets with a marker in the middle. The coordinates decide how they are rotated, so places look
 * different.
 */
function drawMap(lat: number, lng: number, width: number, height: number): string {
  // For 44.43 and 26.1 this is 70530 % 90 = 60 degrees.
  const angle = Math.round((lat + lng) * 1000) % 90
  const streets = [-230, -165, -95, -40, 22, 90, 150, 215].map((at) => `M${at} -400v800M-400 ${at * 0.8}h800`)
  // The viewBox puts 0,0 in the middle, where the marker's tip is.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${-width / 2} ${-height / 2} ${width} ${height}">
    <g transform="rotate(${angle})" fill="none">
      <path d="M-400-400h800v800h-800z" fill="#eaecf0"/>
      <path d="M-165-76h70v94h-70zM90 72h60v48H90z" fill="#c9e8d0"/>
      <path d="M-400 190C-200 60-60 190 60 150S260 140 400 220" stroke="#b9dcf5" stroke-width="22"/>
      <path d="${streets.join('')}" stroke="#fff" stroke-width="6"/>
      <path d="M22-400v800M-400-76h800" stroke="#fde7b0" stroke-width="11"/>
    </g>
    <path d="M0 0C-5-12-14-18-14-28a14 14 0 0 1 28 0C14-18 5-12 0 0" fill="#d92d20"/>
    <circle cy="-28" r="5" fill="#fff"/>
  </svg>`
}
