import { onBeforeUnmount, onMounted } from 'vue'

const busyScreens = new Set<() => boolean>()

/** On a screen with this people answer, book or pay, and a survey waits for a calmer page. */
export function usePausedSurveys(isBusy = () => true): void {
  onMounted(() => busyScreens.add(isBusy))
  onBeforeUnmount(() => busyScreens.delete(isBusy))
}

export const areSurveysPaused = () => [...busyScreens].some((isBusy) => isBusy())
