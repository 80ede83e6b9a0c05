import { reactive, ref, watch } from 'vue'
import { usePartner } from '../usePartner'

export interface TypingNotice {
  userID: number | string
  isTyping: boolean
}

const TYPING_PAUSE = 3000

/**
 * Tells whether the chat partner is typing. The socket doesn't report when the partner pauses, so typing ends after
 * three seconds without another key.
 */
export function useTyping() {
  const { partnerId } = usePartner()
  const isOn = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined

  function end() {
    clearTimeout(timer)
    isOn.value = false
  }

  function receive({ userID, isTyping }: TypingNotice) {
    if (Number(userID) !== partnerId.value) return
    end()
    isOn.value = isTyping
    if (isTyping) timer = setTimeout(end, TYPING_PAUSE)
  }

  watch(partnerId, end)

  return reactive({ isOn, receive, end })
}
