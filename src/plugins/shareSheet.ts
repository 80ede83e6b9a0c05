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

/** Opens the phone's dialog for sharing, in which the user chooses an app and a recipient. */
export function openShareSheet(message: string): void {
  window.plugins.socialsharing.shareWithOptions({ message, url: '' }, () => {}, console.error)
}
