const none = (success: (pixels: number) => void) => success(0)

/** What a browser keeps free along the screen's edges, the style sheets know by themselves. */
export const notch: Window['AndroidNotch'] = {
  getInsetRight: none,
  getInsetBottom: none,
  getInsetLeft: none,
}
