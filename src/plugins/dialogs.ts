interface Dialogs {
  alert(message: string, onDismiss?: () => void, title?: string, button?: string): void
  confirm(message: string, onDismiss?: (button: number) => void, title?: string, buttons?: string[]): void
}

declare global {
  interface Navigator {
    /** The shell's own dialogs. */
    notification: Dialogs
  }
}

export const shellDialogs = (): Dialogs => navigator.notification
