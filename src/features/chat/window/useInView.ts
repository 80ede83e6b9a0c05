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

/**
 * Whether the user can see the chat: it is open, `KeepAlive` hasn't deactivated its page, and the app is in the
 * foreground.
 */
export function useInView(isOpen: Readonly<Ref<boolean>>) {
  const isActive = ref(true)
  onActivated(() => (isActive.value = true))
  onDeactivated(() => (isActive.value = false))

  const isInFront = ref(true)
  const look = () => (isInFront.value = !document.hidden)
  onMounted(() => {
    look()
    document.addEventListener('visibilitychange', look)
  })
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', look))

  const isShown = computed(() => isOpen.value && isActive.value)
  const isInView = computed(() => isShown.value && isInFront.value)
  // A survey on top of the chat would take the focus away while the user is typing.
  usePausedSurveys(() => isShown.value)

  watchPostEffect((onEnd) => {
    if (!isInView.value) return
    // This class moves notices to the top of the screen, where they don't cover the chat. It also tells
    // `isConversationInView` that the user sees the chat.
    document.body.classList.add('body--chatting')
    onEnd(() => document.body.classList.remove('body--chatting'))
  })

  return isInView
}
