import { computed, onBeforeUnmount, ref } from 'vue'
import { clockText } from '@/core/formats/dates'

/** Counts down the seconds that the user waits before a mail or a code can be sent again. */
export function useResendCountdown(delay: number) {
  const secondsBeforeResend = ref(0)
  let timer: ReturnType<typeof setInterval> | undefined

  const stop = () => clearInterval(timer)
  function startCountdown(): void {
    stop()
    secondsBeforeResend.value = delay
    timer = setInterval(() => {
      secondsBeforeResend.value--
      if (secondsBeforeResend.value <= 0) stop()
    }, 1000)
  }
  onBeforeUnmount(stop)

  const canResend = computed(() => secondsBeforeResend.value <= 0)
  /** The remaining time, such as "00:30". */
  const timeLeft = computed(() => clockText(secondsBeforeResend.value))

  return { canResend, timeLeft, startCountdown }
}
