/*
 * Turns the times of an appointment into two reactive values for the page. A ten-second interval
 * moves the share, and a chain of one-second timeouts runs the countdown. Quasar clears both when
 * the component unmounts.
 */
import { useInterval, useTimeout } from 'quasar'
import { reactive } from 'vue'
import { clockText } from '@/core/formats/dates'
import type { AppointmentTimes } from '@/types/videoSession'

const STEP = 10_000
const SECOND = 1000

/** Measures how much of the session has passed, in percent, and counts down its extra time. */
export function useSessionClock() {
  const clock = reactive({ elapsedShare: 0, countdown: '' })
  const { registerInterval } = useInterval()
  const { registerTimeout } = useTimeout()

  function run({ start, duration, extra, now }: AppointmentTimes) {
    const total = duration + extra
    let elapsed = now - start
    clock.elapsedShare = (elapsed / total) * 100
    registerInterval(() => {
      elapsed += STEP
      clock.elapsedShare = (elapsed / total) * 100
      // An empty text means that no countdown runs yet, so later steps don't start a second chain.
      if (!clock.countdown && total - elapsed <= extra) countDown(total - elapsed)
    }, STEP)
  }

  function countDown(timeLeft: number) {
    const left = Math.max(0, Math.floor(timeLeft / SECOND))
    clock.countdown = clockText(left, ' : ')
    // At zero, no further timeout is set, and the text stays.
    if (left) registerTimeout(() => countDown(timeLeft - SECOND), SECOND)
  }

  return { clock, run }
}
