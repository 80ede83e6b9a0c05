import { isWebsite } from '@/core/build'

interface Dialogs {
  alert(message: string, onDismiss?: () => void, title?: string, button?: string): void
  confirm(message: string, onDismiss?: (button: number) => void, title?: string, buttons?: string[]): void
}

declare global {
  interface Navigator {
    /** The shell's own dialogs. */
    notification?: Dialogs
  }
}

/** The browser's own dialogs, which have no title and no words of ours on their buttons. */
const browserDialogs: Dialogs = {
  alert(message, onDismiss, title) {
    window.alert(withTitle(message, title))
    onDismiss?.()
  },
  confirm: (message, onDismiss, title) => onDismiss?.(window.confirm(withTitle(message, title)) ? 1 : 2),
}

const withTitle = (message: string, title?: string) => (title ? `${title}\n\n${message}` : message)

export const shellDialogs = (): Dialogs =>
  isWebsite ? (navigator.notification ?? browserDialogs) : navigator.notification!
