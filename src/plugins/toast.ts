export interface ToastOptions {
  message: string
  /** Milliseconds. */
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
    /** What the shell's plugins add; each declares its own. */
    plugins: ShellPlugins
  }
}

export function showToast(options: ToastOptions, onReport?: () => void): void {
  window.plugins.toast.showWithOptions(options, onReport, onReport)
}
