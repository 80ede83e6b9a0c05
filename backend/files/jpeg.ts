const marker = { scan: 0xda, exif: 0xe1, comment: 0xfe }
const endOfPicture = Buffer.from([0xff, 0xd9])

/** Of the application segments, these say how to read the colours. */
const colourSegments = [0xe0, 0xe2, 0xee]
const isNote = (kind: number) =>
  kind === marker.comment || (kind >> 4 === 0xe && !colourSegments.includes(kind))

/**
 * A camera notes in its photo where and when it was taken, and may append a film. Gives the picture alone, with the one
 * note that turns it upright. Any other file comes back as it is.
 */
export function withoutCameraNotes(file: Buffer): Buffer {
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

/** The entry is known by its tag, type and count, in either order of bytes. */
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
