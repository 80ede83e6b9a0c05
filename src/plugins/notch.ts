type Ask = (success: (pixels: number) => void, failure: (error: unknown) => void) => void

interface Notch {
  getInsetRight: Ask
  getInsetBottom: Ask
  getInsetLeft: Ask
}

declare global {
  interface Window {
    /** Tells how many pixels the notch covers on each side of the screen. Missing in browsers. */
    AndroidNotch?: Notch
  }
}

export const notchPlugin = (): Notch | undefined => window.AndroidNotch
