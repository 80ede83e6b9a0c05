import { zipSync } from 'fflate'

/** Creates an uncompressed zip file. Two files named "a.pdf" are stored as "a.pdf" and "2 a.pdf". */
export async function makeZip(name: string, files: File[]): Promise<File> {
  const entries = new Map<string, Uint8Array>()
  for (const [place, file] of files.entries()) {
    // Slashes are replaced, because a name like "../a" could write outside the folder into which the archive is
    // unpacked.
    const path = file.name.replace(/[/\\]/g, '_')
    entries.set(entries.has(path) ? `${place + 1} ${path}` : path, new Uint8Array(await file.arrayBuffer()))
  }
  const archive = zipSync(Object.fromEntries(entries), { level: 0 })
  return new File([new Uint8Array(archive)], name, { type: 'application/zip' })
}
