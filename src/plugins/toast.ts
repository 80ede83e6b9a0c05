export interface ToastOptions {
  message: string
  /** How long the toast is shown: a number is in milliseconds. */
  duration: number | 'short' | 'long'
  position: 'top' | 'center' | 'bottom'
  addPixelsY?: number
  styling?: { backgroundColor?: string }
}

declare global {
  interface ShellPlugins {
    toast: { showWithOptions(options: ToastOptions, success?: () => void, failure?: () => void): void }
  }
  interface Window {
    /** The Cordova plugins under `window.plugins`. The modules in this folder add their types here. */
    plugins: ShellPlugins
  }
}

export function showToast(options: ToastOptions, onReport?: () => void): void {
  window.plugins.toast.showWithOptions(options, onReport, onReport)
}
