import { dialogPlugin } from '@/plugins/dialogs'
import { showToast } from '@/plugins/toast'

export interface NativeToastOptions {
  text: string
  /** How long the toast is shown, in seconds. By default, it is the phone's own long duration. */
  hideAfter?: number
  /** Despite its name, this is also called if the toast couldn't be shown. */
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

/** Shows one of the phone's own toasts. It is visible even on top of the native video view. */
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
  /** `onDismiss` gets the number of the button that was pressed, starting at 1. */
  | (CommonDialogOptions & { type: 'confirm'; buttons?: string[]; onDismiss?: (button: number) => void })

/** Shows one of the phone's own dialogs instead of one on the page. */
export function showNativeDialog(options: NativeDialogOptions): void {
  const { message, title } = options
  if (options.type === 'confirm') dialogPlugin().confirm(message, options.onDismiss, title, options.buttons)
  else dialogPlugin().alert(message, options.onDismiss, title, options.buttons)
}
