import { zipSync } from 'fflate'

/** An archive of the files, uncompressed. Of two with one name the later gets a number before it. */
export async function makeZip(name: string, files: File[]): Promise<File> {
  const entries = new Map<string, Uint8Array>()
  for (const [place, file] of files.entries()) {
    // An uploaded name must not lead out of the folder into which the archive is unpacked.
    const path = file.name.replace(/[/\\]/g, '_')
    entries.set(entries.has(path) ? `${place + 1} ${path}` : path, new Uint8Array(await file.arrayBuffer()))
  }
  const archive = zipSync(Object.fromEntries(entries), { level: 0 })
  return new File([new Uint8Array(archive)], name, { type: 'application/zip' })
}
