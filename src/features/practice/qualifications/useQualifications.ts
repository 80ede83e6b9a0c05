/*
 * Loads one list of qualifications into the store and changes it on the back end. Each change is
 * posted first, and the store is touched only after that has succeeded, so a failure leaves the
 * shown list as it was. An edited or deleted entry is replaced in place, while a new one makes the
 * list load again. `saveOnce` stands before the POST of an entry to keep repeated saves from
 * storing it twice.
 */
import { computed } from 'vue'
import { useI18n } from 'vue-i18n'
import { askConfirmation } from '@/core/notices/confirmation'
import { findAdded } from '@/core/requests/findAdded'
import { forSpecialist, type SpecialistId } from '@/core/requests/forSpecialist'
import { createSaveOnce } from '@/core/requests/saveOnce'
import { useLoad } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { NEW_ID, tellSaved } from '@/features/profileTabs'
import { useStore } from '@/store'
import { post } from '@/core/requests/services'
import type { Qualification } from '@/types/specialistProfile'
import type { Kind } from './kinds'

/**
 * Leaves out the id, which differs between a new entry and its stored copy. `join` turns undefined
 * and null into empty text, so an absent comment equals an empty one.
 */
const wordsOf = ({ denumire, startDate, endDate, comment }: Qualification) =>
  [denumire, startDate, endDate, comment].join('\n')

/**
 * Loads and changes one of the lists in `kinds`. Each change is saved at once, so the store always holds the saved
 * list.
 */
export function useQualifications({ path, list, action }: Kind, specialistId?: SpecialistId) {
  const { t } = useI18n()
  const { state, dispatch } = useStore()
  const { send } = useSending()
  const entries = computed(() => state.profile[list])

  const load = useLoad(() => dispatch(action, { specialistId }))

  async function change(edited: Qualification[], deleted: number[]) {
    await post('PEMIX_V2', path, { edited, deleted }, forSpecialist(specialistId))
    return tellSaved()
  }

  // Without `others`, this removes the entry. An unknown id must be skipped, because `splice` with
  // -1 would change the last entry.
  function replace(id: number, ...others: Qualification[]) {
    const place = entries.value.findIndex((entry) => entry.id === id)
    if (place >= 0) entries.value.splice(place, 1, ...others)
  }

  const saveOnce = createSaveOnce(
    (entry: Qualification) => change([entry], []),
    async (entry) => {
      // Must be copied before the load, which renews the list in the store, so that `findAdded`
      // can compare the states before and after.
      const held = [...entries.value]
      const listed = await dispatch(action, { specialistId })
      const isIt = (stored: Qualification) => wordsOf(stored) === wordsOf(entry)
      return findAdded(listed, held, isIt) && tellSaved()
    },
  )

  async function save(entry: Qualification): Promise<true> {
    await saveOnce(entry)
    // Only the back end knows the id of a new entry, so the list is loaded again.
    if (entry.id === NEW_ID) void load.retry()
    else replace(entry.id, entry)
    // The reload isn't awaited: if it fails, the entry still counts as saved.
    return true
  }

  async function remove({ id }: Qualification) {
    if (!(await askConfirmation(t('generic.confirmDeleteRow'), { isDeletion: true }))) return
    // Nothing is sent unless the user confirms. If the POST fails, `replace` isn't reached and the
    // entry stays.
    await send(async () => {
      await change([], [id])
      replace(id)
    })
  }

  return { entries, load, save, remove }
}
