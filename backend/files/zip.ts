import { crc32 } from 'node:zlib'

/** Numbers of two or four bytes, the lowest byte first. */
function numbers(...fields: [bytes: 2 | 4, value: number][]): Buffer {
  return Buffer.concat(
    fields.map(([bytes, value]) => {
      const field = Buffer.alloc(bytes)
      field.writeUIntLE(value, 0, bytes)
      return field
    }),
  )
}

const namesAreUtf8 = 0x800
const firstOfJanuary1980 = 0x21

/** An archive of the files, uncompressed. */
export async function makeZip(name: string, files: File[]): Promise<File> {
  const entries: Buffer[] = []
  const directory: Buffer[] = []
  let offset = 0

  for (const file of files) {
    const data = Buffer.from(await file.arrayBuffer())
    // An uploaded name must not lead out of the folder into which the archive is unpacked.
    const path = Buffer.from(file.name.replace(/[/\\]/g, '_'))
    const facts = Buffer.concat([
      numbers([2, 20], [2, namesAreUtf8], [2, 0], [2, 0], [2, firstOfJanuary1980]),
      numbers([4, crc32(data)], [4, data.length], [4, data.length], [2, path.length], [2, 0]),
    ])
    const entry = Buffer.concat([numbers([4, 0x04034b50]), facts, path, data])
    directory.push(numbers([4, 0x02014b50], [2, 20]), facts, Buffer.alloc(10), numbers([4, offset]), path)
    entries.push(entry)
    offset += entry.length
  }

  const listing = Buffer.concat(directory)
  const count = files.length
  const end = numbers(
    [4, 0x06054b50],
    [4, 0],
    [2, count],
    [2, count],
    [4, listing.length],
    [4, offset],
    [2, 0],
  )
  return new File([new Uint8Array(Buffer.concat([...entries, listing, end]))], name, {
    type: 'application/zip',
  })
}
