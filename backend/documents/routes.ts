/*
 * Gives signed-in users a stored file, or just its name and type. Both routes get it through
 * `namedFile`, so the same rule decides who may read.
 */
import { fileReply, typeOf } from '../files/replies'
import { fileFor } from '../files/store'
import { sharerOf } from '../health/documents'
import type { Person } from '../people/person'
import { signedIn } from '../people/signedIn'
import { routes, type Call } from '../server/routes'

export const documentRoutes = routes()

/**
 * If `sharerOf` names somebody, the file is fetched with that person's id, otherwise with the
 * reader's own.
 */
function namedFile(c: Call, reader: Person): File {
  const id = Number(c.req.query('fileID'))
  return fileFor(c, id, sharerOf(c, id, reader) ?? reader.id)
}

documentRoutes.get('/rest/client/fileInfo', signedIn, (c) => {
  const file = namedFile(c, c.var.user)
  return c.json({ filename: file.name, mimeType: typeOf(file) })
})

documentRoutes.get('/rest/client/fileDownload', signedIn, (c) => fileReply(namedFile(c, c.var.user)))
