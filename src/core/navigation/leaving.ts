import type { Router } from 'vue-router'

/** Protects something that would be lost if the user left the page, such as unsaved text. */
export interface LeaveGuard {
  hasChanges: () => boolean
  /** Resolves with false to keep the user on the page. */
  mayLeave: (isSessionOver: boolean) => Promise<boolean>
}

const guards = new Set<LeaveGuard>()
/** Guards that no longer keep the user on the page. Example: the user has agreed to lose the unsaved text. */
const discarded = new Set<LeaveGuard>()

const isActive = (guard: LeaveGuard) => guards.has(guard) && !discarded.has(guard) && guard.hasChanges()

export const hasUnsavedChanges = () => [...guards].some(isActive)

/**
 * Before a reload, or when the tab is closed, browsers allow no dialog of our own. So this shows the browser's
 * question.
 */
function warn(event: BeforeUnloadEvent): void {
  if (!hasUnsavedChanges()) return
  event.preventDefault()
  // Chrome before version 119 only asks if this is set.
  event.returnValue = true
}

/** Registers a guard, which is then asked before the user leaves the page. Returns a function that removes it. */
export function addLeaveGuard(guard: LeaveGuard): () => void {
  guards.add(guard)
  window.addEventListener('beforeunload', warn)
  return () => {
    guards.delete(guard)
    discarded.delete(guard)
    if (!guards.size) window.removeEventListener('beforeunload', warn)
  }
}

const allowsLeaving = async (guard: LeaveGuard, isSessionOver = false) =>
  !isActive(guard) || guard.mayLeave(isSessionOver)

/**
 * Asks a guard before every navigation of the router. `onBeforeRouteLeave` isn't enough for a dialog, which closes at
 * any change of the URL, even if the route stays the same. Returns a function that ends these checks.
 */
export function guardRoutes(router: Router, guard: LeaveGuard): () => void {
  const ends = [
    // A navigation to the current URL doesn't leave the page, so it needs no question.
    router.beforeEach((to, from) => to.fullPath === from.fullPath || allowsLeaving(guard)),
    // The user's agreement to lose changes counts for one navigation only. If the changes still exist afterwards, the
    // user is asked again the next time.
    router.afterEach((_to, _from, failure) => failure || discarded.clear()),
    router.onError(() => discarded.clear()),
  ]
  return () => ends.forEach((end) => end())
}

/** Calls `leave` at once if nothing would be lost. Otherwise it asks first. */
export function leavePage(leave: () => void, isSessionOver = false): void {
  if (hasUnsavedChanges()) void askAll(isSessionOver).then((isFree) => isFree && leave())
  else leave()
}

async function askAll(isSessionOver: boolean): Promise<boolean> {
  for (const guard of guards) if (!(await allowsLeaving(guard, isSessionOver))) return false
  return true
}

/** Call this when the user has agreed to lose the unsaved changes, or can't save them because the session is over. */
export function discardChanges(): void {
  for (const guard of guards) if (guard.hasChanges()) discarded.add(guard)
  // If the Back button restores this page with the user's text, the text is protected again.
  window.addEventListener('pagehide', () => discarded.clear(), { once: true })
}
