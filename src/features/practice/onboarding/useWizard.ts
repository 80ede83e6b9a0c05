import { computed, onBeforeUnmount, reactive, ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { hint } from '@/core/notices/hint'
import { useLoad } from '@/core/requests/useLoad'
import { getSessionStorage } from '@/core/storage'
import type { ModalAction, ModalResult } from '@/design-system/controls/QPemixModal.vue'
import { logOut } from '@/features/accounts'
import type { ProfileTab, TabAnswer } from '@/features/profileTabs'
import { get } from '@/core/requests/services'
import { steps } from './steps'

/**
 * After each change of step, the wizard ignores taps for this many milliseconds. Otherwise a double tap on "Next" could
 * skip a step.
 */
const DOUBLE_TAP_TIME = 400

/**
 * Leads through the steps of the wizard, starting with the last one that was saved. A step has to be saved before the
 * next one shows.
 */
export function useWizard(tabAt: (index: number) => ProfileTab | null | undefined) {
  const { t } = useI18n()
  const isShown = ref(true)
  const index = ref(0)
  /** The steps that were shown. They stay mounted, so that they keep what was typed. */
  const visited = reactive(new Set<number>())
  const isSaving = ref(false)
  const hasJustMoved = ref(false)
  const isBusy = computed(() => isSaving.value || hasJustMoved.value)
  const step = computed(() => steps[index.value]!)
  const tab = computed(() => tabAt(index.value))
  onBeforeUnmount(hint.clear)

  function show(place: number) {
    index.value = place
    visited.add(place)
  }

  const resumption = useLoad(async () => {
    const stored = await get<string>('PEMIX_V2', '/specWizard/lastSavedTab')
    const place = steps.findIndex(({ key }) => key === stored)
    show(Math.max(0, place))
  })

  const actions = computed<ModalAction[]>(() => {
    if (resumption.status !== 'loaded') return []
    const { add } = step.value
    const isWaiting = isBusy.value || !tab.value
    const disable = isWaiting || tab.value?.isReady === false
    // In steps with an "Add" button, each entry is saved when it is added. So "Next" works even if the list of entries
    // hasn't loaded.
    const next = { name: 'NEXT', label: t('generic.next'), disable: add ? isWaiting : disable }
    return add
      ? [{ name: add, label: t('generic.add'), color: 'white', 'text-color': 'primary', disable }, next]
      : [next]
  })

  function moveTo(place: number) {
    hint.clear()
    show(place)
    hasJustMoved.value = true
    setTimeout(() => (hasJustMoved.value = false), DOUBLE_TAP_TIME)
  }

  function goBack() {
    if (isBusy.value || !isShown.value) return
    if (index.value > 0) moveTo(index.value - 1)
    else isShown.value = false
  }

  function onAction({ simple, detailed }: ModalResult) {
    if (isBusy.value || !isShown.value) return
    if (detailed === 'NEXT') {
      isSaving.value = true
      tab.value?.emit('save')
    } else if (simple === 'action') tab.value?.emit('addNew')
    else if (detailed === 'action_close') goBack()
    else isShown.value = false
  }

  /**
   * Opens the next step after a successful save. `place` is the index of the saved step. This may not be the current
   * step, because the user may have gone back during the save.
   */
  function onAnswer(place: number, answer: TabAnswer) {
    isSaving.value = false
    if (answer !== 'saved') return
    if (place < steps.length - 1) return moveTo(place + 1)

    // `wizardOk` makes the login page say that the specialist account is ready, and that it needs a new login.
    getSessionStorage().setItem('wizardOk', 'true')
    isShown.value = false
    void logOut('/login')
  }

  return reactive({
    isShown,
    index,
    step,
    visited,
    isSaving,
    resumption,
    actions,
    goBack,
    onAction,
    onAnswer,
  })
}
