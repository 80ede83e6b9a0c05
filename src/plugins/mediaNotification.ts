/** The bar among the phone's notices that tells what plays. */
export interface MediaNotification {
  track: string
  artist: string
  /** A picture of the app: its path from the app's root, without the first slash. */
  cover: string
  isPlaying: boolean
  hasPrev: boolean
  hasNext: boolean
  hasClose: boolean
  /** Both in seconds. */
  duration: number
  elapsed: number
  /** Names of the phone's own pictures. */
  playIcon: string
  pauseIcon: string
  closeIcon: string
  notificationIcon: string
}

export interface MediaNotificationControls {
  create(notification: MediaNotification, success: () => void, failure: (error: unknown) => void): void
  /** A tap on a button arrives as the JSON text of its `message` and `value`. The latest handler hears it. */
  subscribe(handler: (message: string) => void): void
  listen(): void
  updatePlaying(state: { isPlaying: boolean; elapsed: number }): void
  destroy(done?: () => void): void
}

declare global {
  interface CordovaPlugins {
    /** On Android only. */
    mediaNotification?: MediaNotificationControls
  }
}

export const mediaNotification = () => window.cordova?.plugins.mediaNotification
