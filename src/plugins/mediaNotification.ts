/** The notification with which the phone shows what is playing. It has buttons to control the player. */
export interface MediaNotification {
  track: string
  artist: string
  /** The path of one of the app's own pictures, without the leading "/". */
  cover: string
  isPlaying: boolean
  hasPrev: boolean
  hasNext: boolean
  hasClose: boolean
  /** `duration` and `elapsed` are in seconds. */
  duration: number
  elapsed: number
  /** The names of icons in the Android app. */
  playIcon: string
  pauseIcon: string
  closeIcon: string
  notificationIcon: string
}

export interface MediaNotificationControls {
  create(notification: MediaNotification, success: () => void, failure: (error: unknown) => void): void
  /**
   * Sets the function that is called when the user taps a button in the notification. The function receives a JSON text
   * with the fields `message` and `value`.
   */
  subscribe(handler: (message: string) => void): void
  listen(): void
  updatePlaying(state: { isPlaying: boolean; elapsed: number }): void
  destroy(done?: () => void): void
}

declare global {
  interface CordovaPlugins {
    /** The Cordova plugin for this notification. It only exists on Android. */
    mediaNotification?: MediaNotificationControls
  }
}

export const mediaNotification = () => window.cordova?.plugins.mediaNotification
