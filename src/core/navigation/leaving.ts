import type { Router } from 'vue-router'

/** Something that would be lost if the user left the page, such as unsaved text. */
export interface Hold {
  isHeld: () => boolean
  /** Asks the user or finishes a save. Resolves with whether the page may be left. */
  letGo: (isSessionOver: boolean) => Promise<boolean>
}

const holds = new Set<Hold>()
/** Every `Hold` that the user has agreed to lose. These no longer keep the page open. */
const givenUp = new Set<Hold>()

const isStillHeld = (hold: Hold) => holds.has(hold) && !givenUp.has(hold) && hold.isHeld()

/** Whether something would be lost if the user left the page now. */
export const isPageHeld = () => [...holds].some(isStillHeld)

/**
 * Before a reload, or when the tab is closed, browsers allow no dialog of our own. So this shows the browser's
 * question.
 */
function warn(event: BeforeUnloadEvent): void {
  if (isPageHeld()) event.preventDefault()
}

/** Registers a `Hold`, which is then asked before the page is left. Returns a function that removes it. */
export function addHold(hold: Hold): () => void {
  holds.add(hold)
  window.addEventListener('beforeunload', warn)
  return () => {
    holds.delete(hold)
    givenUp.delete(hold)
    if (!holds.size) window.removeEventListener('beforeunload', warn)
  }
}

const mayLeave = async (hold: Hold, isSessionOver = false) => !isStillHeld(hold) || hold.letGo(isSessionOver)

/**
 * Asks a `Hold` before every navigation of the router. `onBeforeRouteLeave` isn't enough for a dialog, which closes at
 * any change of the URL, even if the route stays the same. Returns a function that removes the guard.
 */
export function guardRoutes(router: Router, hold: Hold): () => void {
  const ends = [
    // If the user has chosen to stay, the router navigates back to the current URL. That needs no question.
    router.beforeEach((to, from) => to.fullPath === from.fullPath || mayLeave(hold)),
    // What still exists after a navigation, or after one that has failed, wasn't lost. So the user is asked about it
    // again the next time.
    router.afterEach((_to, _from, failure) => failure || givenUp.clear()),
    router.onError(() => givenUp.clear()),
  ]
  return () => ends.forEach((end) => end())
}

/** Calls `leave` at once if nothing would be lost. Otherwise it asks first. */
export function leavePage(leave: () => void, isSessionOver = false): void {
  if (isPageHeld()) void askAll(isSessionOver).then((isFree) => isFree && leave())
  else leave()
}

async function askAll(isSessionOver: boolean): Promise<boolean> {
  for (const hold of holds) if (!(await mayLeave(hold, isSessionOver))) return false
  return true
}

/** Call this when the user has agreed to lose the unsaved changes, or when they no longer belong to anyone. */
export function giveUp(): void {
  for (const hold of holds) if (hold.isHeld()) givenUp.add(hold)
}
