import type { QVueGlobals } from 'quasar'

const sizes = ['sm', 'md', 'lg', 'xl'] as const

/**
 * The server doesn't know how wide the window is, but hydration needs the layout that the server rendered. So until
 * hydration ends, server and browser both assume a wide screen for desktop browsers, and a phone's screen for all
 * others.
 */
export function assumeScreen(screen: QVueGlobals['screen'], isDesktop: boolean): void {
  if (!isDesktop) return
  for (const size of sizes) screen.lt[size] = false
  for (const size of ['xs', 'sm', 'md', 'lg'] as const) screen.gt[size] = true
  Object.assign(screen, { width: 1440, name: 'xl', xs: false, xl: true })
}
