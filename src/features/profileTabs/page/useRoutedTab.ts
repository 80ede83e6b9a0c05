import { computed, onBeforeUnmount, ref, type Ref } from 'vue'
import { useRoute } from 'vue-router'
import { replacePage } from '@/core/navigation/navigation'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { isWriting } from '@/design-system/controls/isWriting'
import type { ProfileTab } from '../tab/useProfileTab'
import { useTabButtonLook } from '../tab/tabButton'

/** Tabs with unsaved words. */
const written = new Set<unknown>()

/** Drives the routed tab for the length of one visit. */
export function useRoutedTab(tab: Readonly<Ref<Partial<ProfileTab> | null>>) {
  const route = useRoute()
  const { name, meta } = route
  const isTermsTab = String(name).endsWith('termsTab')

  const termsNavigation = ref(false)
  const buttonLook = useTabButtonLook()
  /** The terms are only read, unless new ones are there to accept. */
  const hasUse = () => !isTermsTab || (route.query.newTerms === 'true' && termsNavigation.value)
  const button = computed(() => (buttonLook.value !== 'hidden' && hasUse() ? meta.button : null))

  if (!meta.keepsWords) written.delete(name)
  useUnsavedWords(() => written.has(name), { onlyPage: true })

  let isWaiting = false
  // The other tabs' changes are still there at the next visit, and a save that is under way needs no question.
  useUnsavedWords(() => !meta.keepsWords && !isWaiting && !!tab.value?.isEdited?.())

  function save(): void {
    isWaiting = true
    loadingOverlay.block()
    void tab.value?.save?.()
  }

  function endWait(): void {
    if (isWaiting) loadingOverlay.hide()
    isWaiting = false
  }

  function saved(): void {
    endWait()
    written.delete(name)
    if (isTermsTab) replacePage(route.path)
  }

  // A tab that has been left gives no answer, and its objections are of no use on the next screen.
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
