import {
  computed,
  onActivated,
  onBeforeUnmount,
  onDeactivated,
  onMounted,
  ref,
  watchPostEffect,
  type Ref,
} from 'vue'
import { usePausedSurveys } from '@/features/survey'

/** Whether the user can see an open window: it isn't kept behind another screen, and the app is in front. */
export function useInView(isOpen: Readonly<Ref<boolean>>) {
  const isActive = ref(true)
  onActivated(() => (isActive.value = true))
  onDeactivated(() => (isActive.value = false))

  const isInFront = ref(true)
  const look = () => (isInFront.value = !document.hidden)
  onMounted(() => document.addEventListener('visibilitychange', look))
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', look))

  const isShown = computed(() => isOpen.value && isActive.value)
  const isInView = computed(() => isShown.value && isInFront.value)
  // Over a conversation, a survey would take what is being typed.
  usePausedSurveys(() => isShown.value)

  // The window's styles move the notices out of its way.
  watchPostEffect((onEnd) => {
    if (!isInView.value) return
    document.body.classList.add('body--chatting')
    onEnd(() => document.body.classList.remove('body--chatting'))
  })

  return isInView
}
