/*
 * Keeps the list of documents on the screen in line with the back end. The tab shows `documents`,
 * which is derived from `load.reply`, and the dialog turns an entry into a draft with `draftOf`.
 * `upload` sends the draft as a form and then loads the list again, whereas `remove` takes the
 * entry out of the list itself. The owner decides about the addresses and whether the documents
 * can be shared.
 */
import { computed } from 'vue'
import { useSavesBeforeLeaving } from '@/core/navigation/useSavesBeforeLeaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { deleteOnce } from '@/core/requests/deleteOnce'
import { findAdded } from '@/core/requests/findAdded'
import { forSpecialist } from '@/core/requests/forSpecialist'
import { createSaveOnce } from '@/core/requests/saveOnce'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { getI18n } from '@/core/sharedInstances'
import { useStore } from '@/store'
import type { DocumentsOwner } from '@/store/modules/profile'
import { post, uploadTimeout } from '@/core/requests/services'
import type { ProfileDocument } from '@/types/practice'
import { refreshList } from '../entries/refreshList'
import { tellSaved } from '../tab/useProfileTab'

/** The data in the dialog's form. A new document has no id. Without a new file, the stored one is kept. */
export interface DocumentDraft {
  id?: number
  name: string
  file: File | null
  comments: string
  sharedWith: string[]
}

/**
 * An empty `sharedWith` is handled separately, because splitting an empty text gives a list with
 * one empty entry. "PSIHO,FAM" gives two entries.
 */
export const draftOf = ({
  id,
  name,
  comments,
  sharedWith,
}: Partial<ProfileDocument> = {}): DocumentDraft => ({
  id,
  name: name ?? '',
  file: null,
  comments: comments ?? '',
  sharedWith: sharedWith ? sharedWith.split(',') : [],
})

/**
 * Builds the request body. A draft without a name takes that of its file, and `sharedWith` is
 * added only for a client's documents.
 */
function formOf({ id, name, file, comments, sharedWith }: DocumentDraft, isShared?: boolean): FormData {
  const form = new FormData()
  form.append('file', file ?? 'null')
  form.append('id', String(id ?? ''))
  form.append('name', name || file?.name || '')
  form.append('comments', comments)
  if (isShared) form.append('sharedWith', sharedWith.join(','))
  return form
}

/**
 * Returns the texts of a document, so that a stored document can be compared with a draft. A form sends line breaks as
 * "\r\n", so "\r" is removed.
 */
const wordsOf = ({ name, file, comments, sharedWith }: DocumentDraft) =>
  [name || file?.name, comments, ...sharedWith].join('\n').replaceAll('\r', '')

/** Loads and changes the private documents of a client, or the documents of a specialist's public profile. */
export function useDocuments(owner: DocumentsOwner) {
  const { dispatch } = useStore()
  const forOwner = forSpecialist(owner.specialistId)

  const fetchDocuments = () => dispatch('profile/getDocumentsTabData', owner)
  const load = useLoad(fetchDocuments)
  const documents = computed(() => load.reply ?? [])

  const beforeLeaving = useSavesBeforeLeaving()

  const saveOnce = createSaveOnce(
    (draft: DocumentDraft) => {
      const form = formOf(draft, owner.isCustomer)
      const timeout = uploadTimeout(draft.file)
      return owner.isCustomer
        ? post('PEMIX_V2', '/client/addDocument', form, { timeout })
        : post('PEMIX', '/specWizard/addDocument', form, { ...forOwner, timeout })
    },
    async (draft) => {
      // The id can't be compared, since a new draft has none. File name, name, comments and
      // sharing must all agree, so a draft that was changed after a failed save counts as a
      // different document.
      const isIt = (stored: ProfileDocument) =>
        stored.fileName === draft.file?.name && wordsOf(draftOf(stored)) === wordsOf(draft)
      // The fetched list isn't put into `load.reply` here. So `documents` still holds the list
      // from before the save, which is needed to tell the added document from older ones that look
      // the same.
      return findAdded(await fetchDocuments(), documents.value, isIt)
    },
  )

  async function upload(draft: DocumentDraft): Promise<void> {
    await saveOnce(draft)
    // Comes before the list is loaded again: the document is saved by now, and `refreshList`
    // reports a failed load itself instead of making `upload` reject.
    tellSaved()
    await refreshList(load, fetchDocuments)
  }

  const { send } = useSending()
  const remove = ({ id }: ProfileDocument) =>
    send(async () => {
      const question = getI18n().t('customer.clientProfile.areYouSureDeleteDocument')
      if (!(await askConfirmation(question, { isDeletion: true }))) return
      // Despite its name, this request deletes.
      await deleteOnce(post('PEMIX_V2', '/client/saveTabDocuments', [id], forOwner), async () => {
        // The fresh list replaces the shown one, whether or not the document is still in it.
        load.reply = await fetchDocuments()
        return load.reply.some((document) => document.id === id)
      })
      tellSaved()
      // The list is shortened here without another request.
      load.reply = documents.value.filter((document) => document.id !== id)
    })

  return { documents, load, upload: (draft: DocumentDraft) => beforeLeaving(upload(draft)), remove }
}
