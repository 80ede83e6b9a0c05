import { shellDialogs } from '@/plugins/dialogs'
import { showToast } from '@/plugins/toast'

export interface NativeToastOptions {
  text: string
  /** Seconds; the shell's long duration when absent. */
  hideAfter?: number
  /** Called when the shell reports, also a failure. */
  onSuccess?: () => void
}

const toastInColor =
  (backgroundColor: string) =>
  ({ text, hideAfter, onSuccess }: NativeToastOptions): void =>
    showToast(
      {
        message: text,
        duration: hideAfter ? 1000 * hideAfter : 'long',
        position: 'bottom',
        addPixelsY: -40,
        styling: { backgroundColor },
      },
      onSuccess,
    )

/** A toast that the phone draws, also over a native video picture. */
export const nativeToast = {
  success: toastInColor('#21BA45'),
  notice: toastInColor('#F2C037'),
  info: toastInColor('#31CCEC'),
  error: toastInColor('#DB2828'),
}

interface CommonDialogOptions {
  message: string
  title?: string
}

export type NativeDialogOptions =
  | (CommonDialogOptions & { type?: 'alert'; buttons?: string; onDismiss?: () => void })
  /** `onDismiss` gets the number of the pressed button, from 1. */
  | (CommonDialogOptions & { type: 'confirm'; buttons?: string[]; onDismiss?: (button: number) => void })

/** A dialog that the phone draws. */
export function showNativeDialog(options: NativeDialogOptions): void {
  const { message, title } = options
  if (options.type === 'confirm') shellDialogs().confirm(message, options.onDismiss, title, options.buttons)
  else shellDialogs().alert(message, options.onDismiss, title, options.buttons)
}
