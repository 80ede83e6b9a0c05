import { onBeforeUnmount, onMounted } from 'vue'

const busyScreens = new Set<() => boolean>()

/** For screens where the user answers questions, books or pays. No survey appears while `isBusy` returns true. */
export function usePausedSurveys(isBusy = () => true): void {
  onMounted(() => busyScreens.add(isBusy))
  onBeforeUnmount(() => busyScreens.delete(isBusy))
}

/**
 * Surveys are also paused while a dialog is open, since a survey would take the focus from its fields, and while the
 * loading overlay covers the page, for example during a log-out.
 */
export const areSurveysPaused = () =>
  !!document.querySelector('.q-dialog, .q-loading') || [...busyScreens].some((isBusy) => isBusy())
