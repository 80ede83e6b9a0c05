import { computed, onBeforeUnmount, ref, type Ref } from 'vue'
import { useRoute } from 'vue-router'
import { replacePage } from '@/core/navigation/navigation'
import { useUnsavedWords } from '@/core/navigation/useUnsavedWords'
import { hint } from '@/core/notices/hint'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { isWriting } from '@/design-system/controls/isWriting'
import type { ProfileTab } from '../tab/useProfileTab'
import { useTabButtonLook } from '../tab/tabButton'
import { buttonOf } from './tabButtons'

/** Tabs with unsaved words. */
const written = new Set<unknown>()

/** The store keeps what is written in these, for the next visit. */
const keptTabs = [
  'personalTab',
  'prov-personalTab',
  'prov-aboutTab',
  'prov-settingsTab',
  'prov-tabBillingInfo',
]

/** Drives the routed tab for the length of one visit. */
export function useTabHost(tab: Readonly<Ref<Partial<ProfileTab> | null>>) {
  const route = useRoute()
  const tabName = String(route.name).replace('prov-', '')
  const isTermsTab = tabName === 'termsTab'

  const termsNavigation = ref(false)
  const buttonLook = useTabButtonLook()
  const button = computed(() =>
    buttonLook.value === 'hidden'
      ? undefined
      : buttonOf(tabName, route.query.newTerms === 'true' && termsNavigation.value),
  )

  const { name } = route
  if (!keptTabs.includes(String(name))) written.delete(name)
  useUnsavedWords(() => written.has(name), { onlyPage: true })

  let isWaiting = false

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
