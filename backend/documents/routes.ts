import { makePdf } from '../files/pdf'
import { fileReply, typeOf } from '../files/replies'
import { fileFor } from '../files/store'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'

export const documentRoutes = routes()

documentRoutes.get('/rest/client/fileInfo', signedIn, (c) => {
  const file = fileFor(c, Number(c.req.query('fileID')), c.var.user.id)
  return c.json({ filename: file.name, mimeType: typeOf(file) })
})

documentRoutes.get('/rest/client/fileDownload', signedIn, (c) =>
  fileReply(fileFor(c, Number(c.req.query('fileID')), c.var.user.id)),
)

/** Until a subject brings its own, each is a page that says what it stands for. */
const sheets = {
  '/api/medical-service/pdf/*': 'Medical document',
}

for (const [path, title] of Object.entries(sheets)) {
  documentRoutes.get(path, signedIn, async (c) => fileReply(await makePdf(title, [c.req.path])))
}
