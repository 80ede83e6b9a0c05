import { onMounted, onUnmounted } from 'vue'
import { tryStartNps } from './surveyService'

const PAUSE = 30_000

/** Offers the survey half a minute after the screen has opened, or when the pointer leaves the window. */
export function useNpsTrigger(): void {
  const onMouseOut = (event: MouseEvent) => {
    if (!event.relatedTarget) tryStartNps()
  }
  onMounted(() => {
    // The timer isn't cleared when the user leaves the screen, because the survey is about what they saw there.
    setTimeout(tryStartNps, PAUSE)
    document.addEventListener('mouseout', onMouseOut)
  })
  onUnmounted(() => document.removeEventListener('mouseout', onMouseOut))
}
