import { onMounted, onUnmounted } from 'vue'
import { tryStartNps } from './surveyService'

const PAUSE = 30_000

/** A screen with this offers the survey after half a minute, or when the pointer leaves the window. */
export function useNpsTrigger(): void {
  const onMouseOut = (event: MouseEvent) => {
    if (!event.relatedTarget) tryStartNps()
  }
  onMounted(() => {
    // Runs on when the screen is left: the survey is about what the user saw there.
    setTimeout(tryStartNps, PAUSE)
    document.addEventListener('mouseout', onMouseOut)
  })
  onUnmounted(() => document.removeEventListener('mouseout', onMouseOut))
}
