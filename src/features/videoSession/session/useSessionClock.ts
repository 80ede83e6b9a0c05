import { onUnmounted, reactive } from 'vue'
import { clockText } from '@/core/formats/dates'
import type { AppointmentTimes } from '@/types/videoSession'

const STEP = 10_000
const SECOND = 1000

/** Measures how much of the session has passed, in percent, and counts down its extra time. */
export function useSessionClock() {
  const clock = reactive({ elapsedShare: 0, countdown: '' })
  let steps: ReturnType<typeof setInterval> | undefined
  let seconds: typeof steps

  function run({ start, duration, extra, now }: AppointmentTimes) {
    const total = duration + extra
    let elapsed = now - start
    clock.elapsedShare = (elapsed / total) * 100
    steps = setInterval(() => {
      elapsed += STEP
      clock.elapsedShare = (elapsed / total) * 100
      if (!clock.countdown && total - elapsed <= extra) countDown(total - elapsed)
    }, STEP)
  }

  function countDown(timeLeft: number) {
    const left = Math.max(0, Math.floor(timeLeft / SECOND))
    clock.countdown = clockText(left, ' : ')
    if (left) seconds = setTimeout(() => countDown(timeLeft - SECOND), SECOND)
  }

  onUnmounted(() => {
    clearInterval(steps)
    clearTimeout(seconds)
  })
  return { clock, run }
}
