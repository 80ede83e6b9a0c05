import type { ProfileDocument } from '@/types/practice'
import { replaceFile, storeFile } from '../files/store'
import type { Person } from '../people/person'
import { signedIn } from '../people/signedIn'
import { noteWizardStep } from '../people/wizardSteps'
import { ownerOf } from '../practice/owner'
import { Refusal, routes, type Call } from '../server/routes'
import { documentsOwnedBy, profileDocumentsIn, removeDocument, type KeptDocument } from './documents'

export const documentRoutes = routes()

type Shelf = Pick<KeptDocument, 'ownerId' | 'isPublic'>
type SignedInCall = Call & { var: { user: Person } }

/**
 * The id of the specialist whom an administrator has named in the URL, or else the user's own id. `ownerOf` isn't
 * called for the user, because it would create an empty specialist profile for a client who has none.
 */
const ownerIdOf = (c: SignedInCall) => (c.req.query('specialistID') ? ownerOf(c).person : c.var.user).id
const privateShelf = (c: SignedInCall): Shelf => ({ ownerId: c.var.user.id })
const publicShelf = (c: SignedInCall): Shelf => ({ ownerId: ownerIdOf(c), isPublic: true })

const documentsOn = (c: Call, shelf: Shelf) =>
  documentsOwnedBy(c, shelf.ownerId).filter(({ isPublic }) => isPublic === shelf.isPublic)

const listOf = (c: Call, shelf: Shelf): ProfileDocument[] =>
  documentsOn(c, shelf).map(({ id, name, fileName, comments, sharedWith }) => ({
    id,
    name,
    fileName,
    comments,
    sharedWith,
  }))

const noSuchDocument = () => new Refusal({ errorMessage: 'There is no such document' })

documentRoutes.get('/rest/v2/client/loadDocumentsTab', signedIn, (c) => c.json(listOf(c, privateShelf(c))))

documentRoutes.get('/rest/specWizard/loadDocumentsTab', signedIn, (c) =>
  c.json({ obj: listOf(c, publicShelf(c)) }),
)

documentRoutes.post('/rest/v2/client/addDocument', signedIn, async (c) =>
  c.json(await keep(c, privateShelf(c))),
)

documentRoutes.post('/rest/specWizard/addDocument', signedIn, async (c) => {
  const id = await keep(c, publicShelf(c))
  noteWizardStep(c.var.user, 'documents7')
  return c.json(id)
})

/** Adds a document, or changes the one whose id is in the form. A file is only required for a new document. */
async function keep(c: Call, shelf: Shelf): Promise<number> {
  const form = await c.req.formData()
  const text = (field: string) => String(form.get(field) ?? '')
  const sent = form.get('file')
  const file = typeof sent === 'string' ? null : sent
  const fields = { name: text('name'), comments: text('comments') }
  const sharing = shelf.isPublic ? {} : { sharedWith: text('sharedWith') }

  if (!text('id')) {
    if (!file) throw new Refusal({ translationKey: 'generic.selectDocumentToUpload' })
    const { id } = storeFile(c, file, [shelf.ownerId])
    profileDocumentsIn(c).add({ id, ...shelf, ...fields, ...sharing, fileName: file.name })
    return id
  }

  const document = documentsOn(c, shelf).find(({ id }) => String(id) === text('id'))
  if (!document) throw noSuchDocument()
  if (file) replaceFile(c, document.id, file)
  Object.assign(document, fields, sharing, file && { fileName: file.name })
  return document.id
}

/**
 * Despite its name, this request deletes the documents with the given ids. Administrators can also delete documents in
 * a specialist's profile.
 */
documentRoutes.post('/rest/v2/client/saveTabDocuments', signedIn, async (c) => {
  const ids = await c.req.json<number[]>()
  const isOwn = ownerIdOf(c) === c.var.user.id
  const reached = isOwn ? documentsOwnedBy(c, c.var.user.id) : documentsOn(c, publicShelf(c))
  const named = reached.filter(({ id }) => ids.includes(id))
  if (!named.length) throw noSuchDocument()
  for (const document of named) removeDocument(c, document)
  return c.json(true)
})
