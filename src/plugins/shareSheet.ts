export interface ShareOptions {
  message: string
  url: string
}

declare global {
  interface ShellPlugins {
    socialsharing: {
      shareWithOptions(options: ShareOptions, success: () => void, failure: (error: unknown) => void): void
    }
  }
}

/** Lets the user choose an app, and whom to send the message to. */
export function openShareSheet(message: string): void {
  window.plugins.socialsharing.shareWithOptions({ message, url: '' }, () => {}, console.error)
}
