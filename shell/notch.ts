type Side = 'right' | 'bottom' | 'left'

/** What the browser itself keeps free along one side of the screen. */
const inset = (side: Side) => (success: (pixels: number) => void) => {
  const probe = document.createElement('div')
  probe.style.cssText = `position: fixed; visibility: hidden; width: env(safe-area-inset-${side}, 0px)`
  document.documentElement.append(probe)
  success(probe.offsetWidth)
  probe.remove()
}

export const notch: Window['AndroidNotch'] = {
  getInsetRight: inset('right'),
  getInsetBottom: inset('bottom'),
  getInsetLeft: inset('left'),
}
