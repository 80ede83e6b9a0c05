import { makePdf } from '../files/pdf'
import { fileReply, typeOf } from '../files/replies'
import { fileFor } from '../files/store'
import { sharerOf } from '../health/documents'
import type { Person } from '../people/person'
import { signedIn } from '../people/signedIn'
import { routes, type Call } from '../server/routes'

export const documentRoutes = routes()

function namedFile(c: Call, reader: Person): File {
  const id = Number(c.req.query('fileID'))
  return fileFor(c, id, sharerOf(c, id, reader) ?? reader.id)
}

documentRoutes.get('/rest/client/fileInfo', signedIn, (c) => {
  const file = namedFile(c, c.var.user)
  return c.json({ filename: file.name, mimeType: typeOf(file) })
})

documentRoutes.get('/rest/client/fileDownload', signedIn, (c) => fileReply(namedFile(c, c.var.user)))

/** Until a subject brings its own, each is a page that says what it stands for. */
const sheets = {
  '/api/medical-service/pdf/*': 'Medical document',
}

for (const [path, title] of Object.entries(sheets)) {
  documentRoutes.get(path, signedIn, async (c) => fileReply(await makePdf(title, [c.req.path])))
}
