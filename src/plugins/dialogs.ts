import { isWebsite } from '@/core/build'

interface Dialogs {
  alert(message: string, onDismiss?: () => void, title?: string, button?: string): void
  confirm(message: string, onDismiss?: (button: number) => void, title?: string, buttons?: string[]): void
}

declare global {
  interface Navigator {
    /** Cordova's plugin for the phone's own dialogs. */
    notification?: Dialogs
  }
}

/**
 * Shows dialogs with the browser's own `alert` and `confirm`. The title becomes the first line of the message, and the
 * names of the buttons are ignored.
 */
const browserDialogs: Dialogs = {
  alert(message, onDismiss, title) {
    window.alert(withTitle(message, title))
    onDismiss?.()
  },
  confirm: (message, onDismiss, title) => onDismiss?.(window.confirm(withTitle(message, title)) ? 1 : 2),
}

const withTitle = (message: string, title?: string) => (title ? `${title}\n\n${message}` : message)

export const dialogPlugin = (): Dialogs =>
  isWebsite ? (navigator.notification ?? browserDialogs) : navigator.notification!
