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
 * How a save ends. "validationError": the tab has refused its data and sent nothing. "saveError": the request has
 * failed. "saveCanceled": the user has declined a question. Only "saved" lets a host move on.
 */
export type TabAnswer = Parameters<TabEvents>[0]

export interface TabEvents {
  // Spelt out: the compiler of a tab in another file wouldn't follow a name to its events.
  (event: 'saved' | 'validationError' | 'saveError' | 'saveCanceled'): void
}

interface TabWork {
  /** Of the tab's record. Until it has arrived nothing is saved or added: an empty form would replace what is stored. */
  load?: Pick<Load, 'status'>
  /** What the form edits in the store. */
  record?: () => object
  /** A list has none: its entries are stored one by one. */
  save?: () => TabAnswer | Promise<TabAnswer>
  addNew?: () => void
}

/** What a tab exposes to its host, a profile page or the wizard. Every save ends in an answer; one runs at a time. */
export function useProfileTab(answer: TabEvents, { load, record, save: store, addNew }: TabWork) {
  const isReady = computed(() => !load || load.status === 'loaded')
  const { send } = useSending()

  // What the store has kept from an earlier visit stays edited.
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
    hint.clear()
    await send(async () => answer(await outcome(store)))
  }

  const emitter = new EventEmitter<{ save: []; addNew: []; addDocument: [] }>()
  emitter.on('save', save)
  emitter.on('addNew', () => isReady.value && addNew?.())

  return {
    save,
    isReady,
    isEdited: () => isReady.value && !!record && isEdited(record()),
    emitter,
    on: emitter.on.bind(emitter),
    once: emitter.once.bind(emitter),
    off: emitter.off.bind(emitter),
    emit: emitter.emit.bind(emitter),
  }
}

/** A mounted tab, as its host holds it. */
export type ProfileTab = ShallowUnwrapRef<ReturnType<typeof useProfileTab>>

export function tellSaved(): 'saved' {
  savedNotice.show()
  return 'saved'
}

export function tellRefused(text: string): 'validationError' {
  hint.error({ title: getI18n().t('generic.error.label'), text })
  return 'validationError'
}
