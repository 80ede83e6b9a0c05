const none = (success: (pixels: number) => void) => success(0)

/** All insets are 0 in a browser, where the style sheets get the safe areas from `env()`. */
export const notch: Window['AndroidNotch'] = {
  getInsetRight: none,
  getInsetBottom: none,
  getInsetLeft: none,
}
