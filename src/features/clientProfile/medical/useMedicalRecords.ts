import { computed, shallowReactive } from 'vue'
import { useSavesBeforeLeaving } from '@/core/navigation/useSavesBeforeLeaving'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { tellFailure } from '@/core/notices/tellFailure'
import { findAdded } from '@/core/requests/findAdded'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { useLoad } from '@/core/requests/useLoad'
import { NEW_ID, refreshList, tellSaved } from '@/features/profileTabs'
import { get, post } from '@/core/requests/services'
import {
  applyChange,
  bodyOf,
  cardText,
  medicalLists,
  type Change,
  type ListName,
  type MedicalRecord,
} from './medicalLists'

/** The record in the dialog. `failure` is the error of the last attempt to save it. */
export interface Draft extends Change {
  key: symbol
  failure?: unknown
}

const getList = async (list: ListName) =>
  (await get<MedicalRecord[]>('PEMIX_V2', medicalLists[list].path)) || []

/**
 * Loads and changes the client's medical records. A change shows at once, and is sent after all earlier changes. If its
 * request fails, the change is undone and its dialog opens again.
 */
export function useMedicalRecords() {
  const loads = {
    affections: useLoad(() => getList('affections')),
    treatments: useLoad(() => getList('treatments')),
  }
  const unsent = shallowReactive<Change[]>([])
  const recordsOf = (list: ListName) =>
    unsent.filter((change) => change.list === list).reduce(applyChange, loads[list].reply ?? [])

  // The dialog shows the first draft. When the user closes the dialog, it opens again with the next draft, if any.
  const drafts = shallowReactive<Draft[]>([])
  const draft = computed(() => drafts[0])
  const closeDraft = () => void drafts.shift()

  /** Opens a record in the dialog. If the previous dialog is still closing, the new one replaces it. */
  function open(list: ListName, record: MedicalRecord = { id: NEW_ID }) {
    drafts[0] = { list, record, key: Symbol() }
  }

  // These two calls must stay in this order. When the user leaves the page, the first one waits for running saves. If a
  // save fails, the second one asks the user about the unsaved text.
  const beforeLeaving = useSavesBeforeLeaving()
  useUnsavedChanges(() => drafts.some((draft) => 'failure' in draft))
  let queue = Promise.resolve()
  /** Whether a save got no reply. Its record may be stored, so the app checks that before it sends a new record. */
  let unanswered = false

  function store(change: Change) {
    const ownDialog = drafts[0]
    dismissRequestFailure()
    unsent.push(change)
    queue = beforeLeaving(queue.then(() => send(change))).catch((failure) => {
      unanswered ||= hadNoReply(failure)
      if (change.isDeletion) return tellFailure(failure)
      const draft = { ...change, failure, key: Symbol() }
      // If the dialog is still closing when the save fails, it opens again at once. If it opened later, it could cover
      // the question whether to leave the page.
      if (drafts[0] === ownDialog) drafts[0] = draft
      // Opens the record's dialog again as soon as no other record is open.
      else drafts.push(draft)
    })
  }

  async function isStored({ list, record }: Change): Promise<boolean> {
    if (!unanswered || record.id !== NEW_ID) return false
    const isIt = (stored: MedicalRecord) => cardText(list, stored) === cardText(list, record)
    return !!findAdded(await getList(list), loads[list].reply ?? [], isIt)
  }

  async function send(change: Change) {
    const load = loads[change.list]
    try {
      if (!(await isStored(change))) await post('PEMIX_V2', '/client/saveTabMedicalFile', bodyOf(change))
    } finally {
      unsent.shift()
    }
    load.reply = applyChange(load.reply ?? [], change)
    tellSaved()
    if (!change.isDeletion) await refreshList(load, () => getList(change.list))
  }

  return { loads, recordsOf, draft, open, closeDraft, store }
}
