import { onBeforeUnmount, onMounted } from 'vue'

const busyScreens = new Set<() => boolean>()

/** On a screen with this people answer, book or pay, and a survey waits for a calmer page. */
export function usePausedSurveys(isBusy = () => true): void {
  onMounted(() => busyScreens.add(isBusy))
  onBeforeUnmount(() => busyScreens.delete(isBusy))
}

/** Over a dialog, too: the survey would take the keys from who writes in it. */
export const areSurveysPaused = () =>
  !!document.querySelector('.q-dialog') || [...busyScreens].some((isBusy) => isBusy())
