export interface NativeToastOptions {
  text: string
  /** Seconds. */
  hideAfter?: number
  /** Called when the shell reports, also a failure. */
  onSuccess?: () => void
}

export interface NativeDialogOptions {
  type?: 'alert' | 'confirm'
  message: string
  title?: string
  /** One label for an alert, a list for a confirmation. */
  buttons?: string | string[]
  /** For a confirmation with the number of the pressed button, from 1. */
  onDismiss?: (button?: number) => void
}

const show = (options: NativeToastOptions): void => void options

/** A toast that the phone draws, also over a native video picture. */
export const nativeToast = { success: show, notice: show, info: show, error: show }

export function showNativeDialog(options: NativeDialogOptions): void {
  void options
}
