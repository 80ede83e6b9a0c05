/** A form may send a file without a type. */
export const typeOf = (file: File) => file.type || 'application/octet-stream'

/** To be saved, never shown in place: an uploaded page would run as one of the app's own. */
export async function fileReply(file: File): Promise<Response> {
  const name = encodeURIComponent(file.name).replace(
    /['()*]/g,
    (sign) => `%${sign.charCodeAt(0).toString(16)}`,
  )
  return new Response(await file.arrayBuffer(), {
    headers: { 'Content-Type': typeOf(file), 'Content-Disposition': `attachment; filename*=UTF-8''${name}` },
  })
}

/** A picture that the back end has drawn itself. */
export const pictureReply = (svg: string) =>
  new Response(svg, { headers: { 'Content-Type': 'image/svg+xml' } })

/** The stand-in for a service's script. */
export const scriptReply = (script: string) =>
  new Response(script, { headers: { 'Content-Type': 'text/javascript; charset=utf-8' } })
