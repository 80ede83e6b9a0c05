type Ask = (success: (pixels: number) => void, failure: (error: unknown) => void) => void

interface Notch {
  getInsetRight: Ask
  getInsetBottom: Ask
  getInsetLeft: Ask
}

declare global {
  interface Window {
    /** Tells how far the screen's cut-out reaches into each side; missing in a browser. */
    AndroidNotch?: Notch
  }
}

export const shellNotch = (): Notch | undefined => window.AndroidNotch
