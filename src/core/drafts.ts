import { onBeforeUnmount, onMounted, watch, type Ref } from 'vue'
import { useUnsavedChanges } from './navigation/useUnsavedChanges'
import { getStore } from './sharedInstances'
import { getUnfinishedStorage } from './storage'

interface Draft {
  text: string
  /** The field's text before the user changed it. */
  before: string
  /** The id of the user who wrote the draft. Visitors have none. */
  writer: string
}

const userId = () => getStore().state.userInfo.userUuid
const allDrafts = () => getUnfinishedStorage().getJson<Record<string, Draft>>('drafts')

function findDraft(field: string): Draft | undefined {
  const draft = allDrafts()?.[field]
  return draft?.writer === userId() ? draft : undefined
}

/** The unfinished text that the user has written in this field, or an empty text. */
export const getDraft = (field: string) => findDraft(field)?.text ?? ''

/** Stores an unfinished text until the user logs out. A text that is the same as `before` removes the stored one. */
export function setDraft(field: string, text: string, before = ''): void {
  // Only a text with pictures is this long. Storing it at each key press would make typing slow.
  if ((text + before).length > 100_000) return
  const draft = text === before ? undefined : { text, before, writer: userId() }
  getUnfinishedStorage().setItem('drafts', JSON.stringify({ ...allDrafts(), [field]: draft }))
}

/** Warns the user before the page reloads or closes, if the end of the session has removed the drafts. */
export const useLostDraftWarning = (text: Ref<string>) =>
  useUnsavedChanges(() => !!text.value && !getUnfinishedStorage().getItem('drafts'), { onlyPage: true })

/**
 * Stores what the user writes in a field until the field is unmounted. If the phone closes the page before, the text
 * returns when the field is shown again, and `onReturn` is called. `field` is a name that contains the record's id. The
 * text is undefined while it loads, and as long as it can't be edited. Its draft then stays as it is.
 */
export function useDraft(field: string, text: Ref<string | undefined, string>, onReturn?: () => void): void {
  // A visitor's text isn't stored, because the next person at this browser could read it.
  const store = (typed: string, before?: string) => userId() && setDraft(field, typed, before)

  function restore(): void {
    const draft = findDraft(field)
    if (!draft || text.value === undefined) return
    // If the stored text has been changed on another device meanwhile, the draft is dropped.
    if (text.value && text.value !== draft.before) return void store('')
    text.value = draft.text
    onReturn?.()
  }

  onMounted(restore)
  // Public pages load the user's id only after the field has been shown.
  watch(userId, restore)
  watch(text, (typed, previous) => {
    if (previous === undefined) restore()
    else if (typed !== undefined) store(typed, findDraft(field)?.before ?? previous)
  })
  onBeforeUnmount(() => text.value !== undefined && store(''))
}
