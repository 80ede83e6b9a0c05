import { computed, shallowReactive } from 'vue'
import { useSavesBeforeLeaving } from '@/core/navigation/useSavesBeforeLeaving'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { useLoad } from '@/core/requests/useLoad'
import { findAdded, NEW_ID, refreshList, tellSaved } from '@/features/profileTabs'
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

/** A record for the dialog, and what went wrong when it was last sent. */
export interface Draft extends Change {
  key: symbol
  failure?: unknown
}

const getList = async (list: ListName) =>
  (await get<MedicalRecord[]>('PEMIX_V2', medicalLists[list].path)) || []

/** A change shows at once and is sent in its turn. One that fails is taken back, and its dialog opens again. */
export function useMedicalRecords() {
  const loads = {
    affections: useLoad(() => getList('affections')),
    treatments: useLoad(() => getList('treatments')),
  }
  const unsent = shallowReactive<Change[]>([])
  const recordsOf = (list: ListName) =>
    unsent.filter((change) => change.list === list).reduce(applyChange, loads[list].reply ?? [])

  // A failed record waits here while the dialog holds another.
  const drafts = shallowReactive<Draft[]>([])
  const draft = computed(() => drafts[0])
  const closeDraft = () => void drafts.shift()

  /** Takes the place of a dialog that is still sliding away. */
  function open(list: ListName, record: MedicalRecord = { id: NEW_ID }) {
    drafts[0] = { list, record, key: Symbol() }
  }

  const beforeLeaving = useSavesBeforeLeaving()
  // Asked after them: a save that fails leaves its words here.
  useUnsavedWords(() => drafts.some(({ failure }) => failure))
  let queue = Promise.resolve()
  /** A save got no reply, so a record that is offered again may be stored. */
  let unanswered = false

  function store(change: Change) {
    const ownDialog = drafts[0]
    dismissRequestFailure()
    unsent.push(change)
    queue = beforeLeaving(queue.then(() => send(change))).catch((failure) => {
      unanswered ||= hadNoReply(failure)
      if (change.isDeletion) return tellFailure(failure)
      const draft = { ...change, failure, key: Symbol() }
      // While that still slides away, its place is free: a question that comes now stands above the words.
      if (drafts[0] === ownDialog) drafts[0] = draft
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
