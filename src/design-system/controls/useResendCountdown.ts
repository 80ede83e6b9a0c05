import { useInterval } from 'quasar'
import { computed, ref } from 'vue'
import { clockText } from '@/core/formats/dates'

/** Counts down the seconds that the user waits before a mail or a code can be sent again. */
export function useResendCountdown(delay: number) {
  const secondsBeforeResend = ref(0)
  const { registerInterval, removeInterval } = useInterval()

  function startCountdown(): void {
    secondsBeforeResend.value = delay
    const end = Date.now() + delay * 1000
    registerInterval(() => {
      // The clock is read because intervals pause while the user is in another app.
      secondsBeforeResend.value = Math.round((end - Date.now()) / 1000)
      if (canResend.value) removeInterval()
    }, 1000)
  }

  const canResend = computed(() => secondsBeforeResend.value <= 0)
  /** The remaining time, such as "00:30". */
  const timeLeft = computed(() => clockText(secondsBeforeResend.value))

  return { canResend, timeLeft, startCountdown }
}
