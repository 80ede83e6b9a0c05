/*
 * Keeps a client's notes in `load.reply`, from which `notes` is derived. Saving, refreshing and
 * removing each replace that array with a new one and don't change it in place. When a request to
 * save or delete fails, the stored notes are loaded to find out whether it worked after all.
 */
import { computed, reactive } from 'vue'
import { config } from '@/core/config'
import { useSavesBeforeLeaving } from '@/core/navigation/useSavesBeforeLeaving'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify } from '@/core/notices/notify'
import { apiPath } from '@/core/requests/apiPath'
import { deleteOnce } from '@/core/requests/deleteOnce'
import { findAdded } from '@/core/requests/findAdded'
import { sendApiRequest } from '@/core/requests/request'
import { createSaveOnce, hasSameValues } from '@/core/requests/saveOnce'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { getI18n } from '@/core/sharedInstances'
import { get, optional, post } from '@/core/requests/services'
import type { JournalNote } from '@/types/clientProfile'

/** The note in the editor. A new note has the id 0. */
export type NoteDraft = Omit<JournalNote, 'date'>

type GetOptions = Parameters<typeof get>[2]

/**
 * A reply that isn't an array counts as an empty journal.
 */
async function getNotes(options?: GetOptions): Promise<JournalNote[]> {
  const reply = await get<JournalNote[]>('PEMIX_V2', '/journalNote/all', options)
  return Array.isArray(reply) ? reply : []
}

export function useJournal() {
  const { t } = getI18n()
  const load = useLoad(() => getNotes())
  const notes = computed(() => load.reply ?? [])
  /** Ids of the notes that show in full. */
  const expanded = reactive(new Set<number>())

  const beforeLeaving = useSavesBeforeLeaving()

  // The id goes into the path, 0 for a new note, and the other fields form the body. On a retry,
  // the stored notes are compared with the listed ones: a note that was added meanwhile and has
  // the draft's values is taken as the result, so it isn't stored twice.
  const saveOnce = createSaveOnce(
    ({ id, ...fields }: NoteDraft) => post<JournalNote>('PEMIX_V2', apiPath`/journalNote/${id}`, fields),
    async (draft) => findAdded(await getNotes(), notes.value, (note) => hasSameValues(note, draft)),
  )

  async function save(draft: NoteDraft): Promise<void> {
    const { id } = draft
    const saved = await beforeLeaving(saveOnce(draft))
    // With the notes 2 and 1, saving note 1 replaces it in its place, and saving a draft with the
    // id 0 puts the new note first. If the save fails, this line isn't reached and the list stays.
    load.reply = id ? notes.value.map((note) => (note.id === id ? saved : note)) : [saved, ...notes.value]
    expanded.delete(id)
  }

  /** Loads changes made on another device. If this fails, or a note was saved meanwhile, the list stays as it is. */
  async function refresh(options?: GetOptions): Promise<void> {
    // A save or a removal assigns a new array, so comparing the reference is enough to notice one.
    // The loaded list could predate that change and would undo it.
    const before = load.reply
    // `suppressNotifyErrors` comes last, so `options` can't override it. An empty list is truthy
    // and does replace the notes.
    const current = await optional(() => getNotes({ ...options, suppressNotifyErrors: true }))
    if (current && load.reply === before) load.reply = current
  }

  const { send } = useSending()
  const remove = ({ id }: JournalNote) =>
    send(async () => {
      const isSure = await askConfirmation(t('customer.journal.confirmDeleteNote'), {
        isDeletion: true,
        heading: 'customer.journal.confirmationRequired',
        cancel: 'generic.no',
      })
      if (!isSure) return
      const path = apiPath`/journalNote/${id}`
      // If the request fails, the second function checks whether the note is still stored. Only
      // then does the failure count, and the lines below are skipped.
      await deleteOnce(
        sendApiRequest({ type: 'DELETE', modulePath: config.MODULE_PATHS.PEMIX_V2, path }),
        async () => (await getNotes()).some((note) => note.id === id),
      )
      // Filters the current notes, not those from before the dialog, so changes made meanwhile are
      // kept.
      load.reply = notes.value.filter((note) => note.id !== id)
      notify.success({ title: t('generic.success'), text: t('customer.journal.noteDeleted') })
    })

  return { load, notes, expanded, save, refresh, remove }
}
