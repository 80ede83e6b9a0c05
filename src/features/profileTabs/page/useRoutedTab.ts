import { computed, onBeforeUnmount, onScopeDispose, ref, type Ref } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { replacePage } from '@/core/navigation/navigation'
import { useSavesBeforeLeaving } from '@/core/navigation/useSavesBeforeLeaving'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { isWriting } from '@/design-system/controls/isWriting'
import type { ProfileTab } from '../tab/useProfileTab'
import { useTabButtonLook } from '../tab/tabButton'

/** The route names of the tabs with unsaved text. */
const written = new Set<unknown>()

/** Connects the page's "Save" or "Add" button with the open tab, and asks before unsaved changes are lost. */
export function useRoutedTab(tab: Readonly<Ref<Partial<ProfileTab> | null>>) {
  const route = useRoute()
  const { name, meta } = route
  const isTermsTab = String(name).endsWith('termsTab')

  const termsNavigation = ref(false)
  const buttonLook = useTabButtonLook()
  /** Whether the tab needs a button. The tab with the terms needs one only if there are new terms to accept. */
  const hasUse = () => !isTermsTab || (route.query.newTerms === 'true' && termsNavigation.value)
  const button = computed(() => (buttonLook.value !== 'hidden' && hasUse() ? meta.button : null))

  if (!meta.keepsChanges) written.delete(name)

  // This waits for a running save before `useUnsavedChanges` asks, since a failed save leaves the changes unsaved.
  const beforeLeaving = useSavesBeforeLeaving()
  // Tabs with `keepsChanges` still have the changes at the next visit, unless the page is loaded again.
  useUnsavedChanges(() => written.has(name) || !!tab.value?.isEdited?.(), { onlyPage: meta.keepsChanges })

  let isSaving = false
  // If the user stays on the page while a long save still runs, changes made meanwhile would count as saved.
  onScopeDispose(useRouter().afterEach(() => isSaving && loadingOverlay.block()))

  function save(): void {
    isSaving = true
    loadingOverlay.block()
    const outcome = tab.value?.save?.()
    if (outcome && !meta.keepsChanges) void beforeLeaving(outcome)
  }

  function endWait(): void {
    if (isSaving) loadingOverlay.hide()
    isSaving = false
  }

  function saved(): void {
    endWait()
    written.delete(name)
    if (isTermsTab) replacePage(route.path)
  }

  // Removes the tab's loading overlay and notices, so that they don't stay on the next page.
  onBeforeUnmount(() => {
    endWait()
    hint.clear()
  })

  return {
    button,
    buttonLook,
    save,
    add: () => tab.value?.emit?.('addNew'),
    noteWriting: (event: Event) => isWriting(event) && written.add(name),
    answers: {
      saved,
      validationError: endWait,
      saveError: endWait,
      saveCanceled: endWait,
      ...(isTermsTab && { termsNavigation: (isDone: boolean) => (termsNavigation.value = isDone) }),
    },
  }
}
