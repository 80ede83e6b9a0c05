/*
 * Checks the documents tab, its dialog and `useDocuments` together, partly against a local back
 * end and partly with fixed replies. The main rules are that a client's private documents stay
 * apart from those of a public profile, and that a document isn't stored twice after a double
 * click or a lost reply. `openTab` mounts the tab and waits until it has loaded. Tests that pass
 * one store to several tabs check that these don't mix their lists.
 */
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { QFile } from 'quasar'
import { expect, it, vi } from 'vitest'
import { createStore } from '@/store'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import type { ProfileTab } from '../tab/useProfileTab'
import DocumentDialog from './DocumentDialog.vue'
import DocumentsTab from './DocumentsTab.vue'
import { draftOf, useDocuments } from './useDocuments'

const backend = useLocalBackend()
/**
 * The menu and the dialog are rendered outside the mounted tab, so they are looked up in the whole
 * body.
 */
const page = new DOMWrapper(document.body)
const pressSave = () => page.get('[data-tst-field=SAVE]').trigger('click')

async function openTab(props: Record<string, unknown>, store = createStore()) {
  const tab = await mountApp(DocumentsTab, { props, store })
  // A tab is ready when nothing in it is marked as busy any more.
  await vi.waitFor(() => expect(tab.find('[aria-busy]').exists()).toBe(false))
  return tab
}

it('never lists a client’s private documents in the wizard, and loads the list again at each visit', async () => {
  await backend.signIn('client')
  const asked = answerRequests({}, backend.answer)
  const store = createStore()

  // The same store serves both visits, yet the list is requested twice, as the expected requests
  // below show.
  expect((await openTab({ userRole: 'cust' }, store)).text()).toContain('Blood test')
  expect((await openTab({ userRole: 'cust' }, store)).text()).toContain('Blood test')
  const wizard = await openTab({ userRole: 'cust', specialistWizard: true }, store)
  expect(wizard.text()).toContain('Show users relevant Documents')
  expect(asked.map(({ request }) => request).filter((request) => request.includes('Documents'))).toEqual([
    'GET /rest/v2/client/loadDocumentsTab',
    'GET /rest/v2/client/loadDocumentsTab',
    'GET /rest/specWizard/loadDocumentsTab',
  ])

  ;(wizard.vm as unknown as ProfileTab).emit('save')
  await flushPromises()
  expect(wizard.emitted('saved')).toHaveLength(1)
})

// The client's request starts first but is answered last. If both lists shared one place, "Blood
// test" would then replace "Diploma" in the wizard.
it('keeps a client’s documents and those of the open wizard apart, even if the client’s load later', async () => {
  const { reply, arrive } = laterReply()
  answerRequests({
    'GET /rest/v2/client/loadDocumentsTab': reply,
    'GET /rest/specWizard/loadDocumentsTab': [{ id: 2, name: 'Diploma' }],
    '*': {},
  })
  const store = createStore()
  const own = await mountApp(DocumentsTab, { props: { userRole: 'cust' }, store })
  const wizard = await openTab({ userRole: 'cust', specialistWizard: true }, store)
  arrive([{ id: 1, name: 'Blood test' }])
  await flushPromises()
  expect([own, wizard].map((tab) => tab.get('h2').text())).toEqual(['Blood test', 'Diploma'])
})

// Only a client's request has the field `sharedWith`. The id of the specialist is added to the
// address only if another specialist's documents are edited.
it.each([
  [{ userRole: 'cust' }, '/rest/v2/client/addDocument', '', { sharedWith: 'PSIHO,FAM' }],
  [{ userRole: 'prov' }, '/rest/specWizard/addDocument', '', {}],
  [{ userRole: 'prov', specialistId: 7 }, '/rest/specWizard/addDocument', '?specialistID=7', {}],
])(
  'with the props %j, a double click on "Save" sends an edited document only once, to %s',
  async (props, path, query, sharing) => {
    // The document has `sharedWith` in all three cases, so the tab has to leave it out for
    // specialists by itself.
    const list = [{ id: 4, name: 'Diploma', fileName: 'diploma.pdf', sharedWith: 'PSIHO,FAM' }]
    // The reply to the upload never arrives, so the first save is still running at the second
    // click.
    const asked = answerRequests({
      [`POST ${path}`]: laterReply().reply,
      'POST /rest/v2/user/details/getCatalogsAsDDL': { domainCode: [] },
      '*': list,
    })
    const tab = await openTab(props)
    expect(tab.text().includes('Can be viewed by: PSIHO,FAM')).toBe('sharedWith' in sharing)

    await tab.get('.row-button').trigger('click')
    // The menu opens with a delay. `get` throws until the item is there, which makes `waitFor` try
    // again.
    await vi.waitFor(() => page.get('[role=menuitem]').trigger('click'))
    await vi.waitFor(pressSave)
    // This is the second click. The one before has been made by `waitFor` as soon as the button
    // existed.
    await pressSave()
    await flushPromises()
    const uploads = asked.filter(({ request }) => request === `POST ${path}${query}`)
    // No new file was chosen, so the text "null" is sent in its place. The id is a text too, as in
    // any form.
    expect(uploads.map(({ body }) => body)).toEqual([
      { file: 'null', id: '4', name: 'Diploma', comments: '', ...sharing },
    ])
  },
)

// A name that equals the file name follows the file: "wrong.pdf" becomes "right.pdf" and comes
// back when the new file is removed. A name of the user's own, such as "Diploma", stays.
it.each([
  ['wrong.pdf', ['right.pdf', 'wrong.pdf']],
  ['Diploma', ['Diploma', 'Diploma']],
])(
  'when a new file is chosen for the document "%s", and removed again, its name is %j',
  async (name, names) => {
    const document = { id: 4, name, fileName: 'wrong.pdf' }
    const dialog = await mountApp(DocumentDialog, { props: { document, upload: vi.fn() } })
    const shown = []
    for (const file of [new File([], 'right.pdf'), null]) {
      await dialog.getComponent(QFile).setValue(file)
      shown.push(page.get<HTMLInputElement>('input[aria-label=Name]').element.value)
    }
    expect(shown).toEqual(names)
  },
)

it('stores a document only once if the reply to its upload was lost, but keeps a later change of who can view it', async () => {
  const stored: object[] = []
  // `pop` takes the replies from the end, so the first upload fails and the later ones succeed.
  const replies = [true, true, new TypeError('No network')]
  answerRequests({
    'GET /rest/v2/client/loadDocumentsTab': () => [...stored],
    'POST /rest/v2/client/addDocument': () => {
      // The document is stored before the reply is chosen, so even the failed upload leaves one
      // behind. Its line break is "\r\n", unlike that of the draft, and the comparison has to
      // ignore this.
      stored.push({
        id: 1 + stored.length,
        name: 'cv.txt',
        fileName: 'cv.txt',
        comments: 'In two\r\nlines',
        sharedWith: '',
      })
      return replies.pop()
    },
  })
  let list!: ReturnType<typeof useDocuments>
  await mountApp({ setup: () => void (list = useDocuments({ isCustomer: true })), render: () => null })
  const draft = { ...draftOf({ comments: 'In two\nlines' }), file: new File([], 'cv.txt') }

  // The first upload stores the document but rejects. The second one has to recognise it, or the
  // list would have two entries.
  await expect(list.upload(draft)).rejects.toThrow()
  await list.upload(draft)
  expect(list.documents.value).toHaveLength(1)
  // The stored document is shared with nobody, so this draft no longer matches it and is sent as a
  // new one.
  await list.upload({ ...draft, sharedWith: ['PSIHO'] })
  expect(list.documents.value).toHaveLength(2)
})
