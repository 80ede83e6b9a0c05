import EventEmitter from 'eventemitter3'
import { computed, watch, type ShallowUnwrapRef } from 'vue'
import { hint } from '@/core/notices/hint'
import { savedNotice } from '@/core/notices/savedNotice'
import { tellFailure } from '@/core/notices/tellFailure'
import { type Load } from '@/core/requests/useLoad'
import { useSending } from '@/core/requests/useSending'
import { getI18n } from '@/core/sharedInstances'
import { isEdited, noteStored } from './edits'

/**
 * How a save ends. "validationError": the data is invalid, so nothing was sent. "saveError": the request has failed.
 * "saveCanceled": the user has cancelled in a confirmation dialog. The wizard only moves on after "saved".
 */
export type TabAnswer = Parameters<TabEvents>[0]

export interface TabEvents {
  // Vue's compiler only finds the events if their names are written out here.
  (event: 'saved' | 'validationError' | 'saveError' | 'saveCanceled'): void
}

interface TabWork {
  /**
   * The load of the tab's record. Until it succeeds, nothing is saved or added: an empty form would replace what is
   * stored.
   */
  load?: Pick<Load, 'status'>
  /** The record that the form edits. */
  record?: () => object
  /** Lists have no `save`, because their entries are saved one by one. */
  save?: () => TabAnswer | Promise<TabAnswer>
  addNew?: () => void
}

/**
 * Returns what a tab exposes to its parent, a profile page or the wizard. Each save ends by emitting a `TabAnswer`.
 * Only one save runs at a time.
 */
export function useProfileTab(answer: TabEvents, { load, record, save: store, addNew }: TabWork) {
  const isReady = computed(() => !load || load.status === 'loaded')
  const { send } = useSending()

  // Remembers the record as it was loaded, unless it still has unsaved changes from an earlier visit.
  watch(isReady, () => record && !isEdited(record()) && noteStored(record()))

  async function outcome(store: NonNullable<TabWork['save']>): Promise<TabAnswer> {
    try {
      const end = await store()
      if (record && end === 'saved') noteStored(record())
      return end
    } catch (error) {
      tellFailure(error)
      return 'saveError'
    }
  }

  async function save(): Promise<void> {
    if (!store) return answer('saved')
    if (!isReady.value) return answer('validationError')
    await send(async () => answer(await outcome(store)))
  }

  const emitter = new EventEmitter<{ save: []; addNew: []; addDocument: [] }>()
  emitter.on('save', save)
  emitter.on('addNew', () => isReady.value && addNew?.())

  return Object.assign(emitter, {
    emitter,
    save,
    isReady,
    isEdited: () => isReady.value && !!record && isEdited(record()),
  })
}

/** A mounted tab, as its parent gets it from a template ref. */
export type ProfileTab = ShallowUnwrapRef<ReturnType<typeof useProfileTab>>

export function tellSaved(): 'saved' {
  savedNotice.show()
  return 'saved'
}

export function tellRefused(text: string): 'validationError' {
  hint.error({ title: getI18n().t('generic.error.label'), text })
  return 'validationError'
}
