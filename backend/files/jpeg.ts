const marker = { scan: 0xda, exif: 0xe1, comment: 0xfe }
const endOfPicture = Buffer.from([0xff, 0xd9])

/** The kinds of application segments that say how to read a JPEG's colours. All other kinds are metadata. */
const colourSegments = [0xe0, 0xe2, 0xee]
const isNote = (kind: number) =>
  kind === marker.comment || (kind >> 4 === 0xe && !colourSegments.includes(kind))

/**
 * Cameras store in a photo where and when it was taken, and may append a video. This returns only the picture, with the
 * one entry that tells how to rotate it. Files that aren't JPEGs are returned unchanged.
 */
export function withoutMetadata(file: Buffer<ArrayBuffer>): Buffer<ArrayBuffer> {
  if (file[0] !== 0xff || file[1] !== 0xd8) return file
  const kept = [file.subarray(0, 2)]
  let place = 2
  while (place + 4 <= file.length && file[place] === 0xff && file[place + 1] !== marker.scan) {
    const kind = file[place + 1]!
    const segment = file.subarray(place, place + 2 + file.readUInt16BE(place + 2))
    const orientation = kind === marker.exif && orientationIn(segment)
    if (orientation) kept.push(orientationSegment(orientation))
    if (!isNote(kind)) kept.push(segment)
    place += segment.length
  }
  const end = file.indexOf(endOfPicture, place)
  return Buffer.concat([...kept, file.subarray(place, end < 0 ? undefined : end + 2)])
}

/**
 * Reads a photo's orientation from its EXIF data, which uses one of two byte orders. The orientation comes right after
 * a fixed sequence of bytes.
 */
function orientationIn(exif: Buffer): number | undefined {
  const isLowFirst = exif.toString('latin1', 10, 12) === 'II'
  const entry = exif.indexOf(isLowFirst ? '1201030001000000' : '0112000300000001', 0, 'hex')
  return entry < 0 ? undefined : exif[entry + (isLowFirst ? 8 : 9)]
}

const orientationSegment = (orientation: number) =>
  Buffer.concat([
    Buffer.from('ffe100224578696600004d4d002a000000080001011200030000000100', 'hex'),
    Buffer.from([orientation, 0, 0, 0, 0, 0, 0]),
  ])
