/** An uploaded file may have no type. */
export const typeOf = (file: File) => file.type || 'application/octet-stream'

/**
 * Returns a file as a download. If browsers opened it instead, an uploaded HTML page could act as a page of the app.
 */
export async function fileReply(file: File): Promise<Response> {
  const name = encodeURIComponent(file.name).replace(
    /['()*]/g,
    (sign) => `%${sign.charCodeAt(0).toString(16)}`,
  )
  return new Response(await file.arrayBuffer(), {
    headers: { 'Content-Type': typeOf(file), 'Content-Disposition': `attachment; filename*=UTF-8''${name}` },
  })
}

/** Returns an SVG picture. Uploaded pictures are SVGs, too, because `croppedPicture` puts them into one. */
export const pictureReply = (svg: string) =>
  new Response(svg, { headers: { 'Content-Type': 'image/svg+xml' } })

/** Returns a script that replaces the script of an external service. */
export const scriptReply = (script: string) =>
  new Response(script, { headers: { 'Content-Type': 'text/javascript; charset=utf-8' } })
