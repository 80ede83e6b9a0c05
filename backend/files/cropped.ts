import { Refusal, type Call } from '../server/routes'
import { withoutMetadata } from './jpeg'

const largestFile = 5 * 1024 * 1024

/**
 * Crops an uploaded picture to the form's "cropData". Returns an SVG that contains the whole picture, but only shows
 * that rectangle.
 */
export async function croppedPicture(c: Call): Promise<string> {
  const { file, cropData } = await c.req.parseBody()
  // These checks keep scripts out of the returned SVG, which contains the file's type and the crop's numbers.
  if (!(file instanceof File) || !/^image\/[\w.+-]+$/.test(file.type))
    throw new Refusal({ errorMessage: 'This is no picture' })
  if (file.size > largestFile) throw new Refusal({ errorMessage: 'This picture is too large' })
  const { x, y, width, height } = JSON.parse(String(cropData ?? '{}'))
  if (![x, y, width, height].every(Number.isFinite) || width <= 0 || height <= 0)
    throw new Refusal({ errorMessage: 'There is nothing to crop' })

  const bytes = withoutMetadata(Buffer.from(await file.arrayBuffer())).toString('base64')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${x} ${y} ${width} ${height}">
    <image href="data:${file.type};base64,${bytes}"/>
  </svg>`
}
