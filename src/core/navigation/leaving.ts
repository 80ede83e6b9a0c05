import type { Router } from 'vue-router'

/** Something on the page that would be lost with it. */
export interface Hold {
  isHeld: () => boolean
  /** Sees to it, and resolves with whether the page may go. */
  letGo: (isSessionOver: boolean) => Promise<boolean>
}

const holds = new Set<Hold>()
/** Those that the user has agreed to lose on the way to another page or screen. */
const givenUp = new Set<Hold>()

const isStillHeld = (hold: Hold) => holds.has(hold) && !givenUp.has(hold) && hold.isHeld()

/** Whether something would be lost with the page. */
export const isPageHeld = () => [...holds].some(isStillHeld)

/** For a reload or a closed tab there is only the browser's own question. */
function warn(event: BeforeUnloadEvent): void {
  if (isPageHeld()) event.preventDefault()
}

/** Before the app leaves the page, and before the browser does, they are heard. Returns the function that ends it. */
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

/** Not the route's own guard: a dialog closes at any change of the address. Returns the function that ends it. */
export function guardRoutes(router: Router, hold: Hold): () => void {
  const ends = [
    // To its own address the router comes back when the user has stayed.
    router.beforeEach((to, from) => to.fullPath === from.fullPath || mayLeave(hold)),
    // What is still there when the way has ended, or has failed on a bad line, isn't lost yet.
    router.afterEach((_to, _from, failure) => failure || givenUp.clear()),
    router.onError(() => givenUp.clear()),
  ]
  return () => ends.forEach((end) => end())
}

/** Leaves at once while nothing would be lost. */
export function leavePage(leave: () => void, isSessionOver = false): void {
  if (isPageHeld()) void askAll(isSessionOver).then((isFree) => isFree && leave())
  else leave()
}

async function askAll(isSessionOver: boolean): Promise<boolean> {
  for (const hold of holds) if (!(await mayLeave(hold, isSessionOver))) return false
  return true
}

/** The user has given up what is there now, or it is nobody's any more: nothing asks about it again. */
export function giveUp(): void {
  for (const hold of holds) if (hold.isHeld()) givenUp.add(hold)
}
