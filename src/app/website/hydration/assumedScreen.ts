import type { QVueGlobals } from 'quasar'

const sizes = ['sm', 'md', 'lg', 'xl'] as const

/**
 * Until a drawn page has been taken over, its server and the browser must agree on the screen by which the layout is
 * chosen: a phone's, or on a desktop browser a wide one.
 */
export function assumeScreen(screen: QVueGlobals['screen'], isDesktop: boolean): void {
  if (!isDesktop) return
  for (const size of sizes) screen.lt[size] = false
  for (const size of ['xs', 'sm', 'md', 'lg'] as const) screen.gt[size] = true
  Object.assign(screen, { width: 1440, name: 'xl', xs: false, xl: true })
}
