import { makePdf } from '../pdf'
import { routes, signedIn } from '../routes'

/** The files that the app downloads. Until a subject brings its own, each is a page that says what it stands for. */
export const documentRoutes = routes()

const sheets = {
  '/rest/invoice/*': 'Invoice',
  '/rest/invoiceStore/*': 'Invoice',
  '/rest/audit/:id': 'Account history',
  '/api/medical-service/pdf/*': 'Medical document',
}

const pdf = (title: string, address: string) =>
  new Response(makePdf([title, address]), { headers: { 'Content-Type': 'application/pdf' } })

for (const [path, title] of Object.entries(sheets)) {
  documentRoutes.get(path, signedIn, (c) => pdf(title, c.req.path))
}

documentRoutes.get('/rest/client/fileInfo', signedIn, (c) =>
  c.json({ filename: `document-${c.req.query('fileID')}.pdf`, mimeType: 'application/pdf' }),
)
documentRoutes.get('/rest/client/fileDownload', signedIn, (c) =>
  pdf('Stored document', c.req.query('fileID') ?? ''),
)

/** An archive without files: only the record that ends every one. */
const emptyZip = Uint8Array.from({ length: 22 }, (_, place) => [0x50, 0x4b, 5, 6][place] ?? 0)
documentRoutes.get('/rest/v2/appointment/:id/download', signedIn, (c) =>
  c.body(emptyZip, 200, { 'Content-Type': 'application/zip' }),
)
