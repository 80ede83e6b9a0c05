export interface DeviceRecord {
  uuid: string
  /** "Android" or "iOS". */
  platform: string
  model?: string
  manufacturer?: string
  version?: string
}

declare global {
  interface Window {
    /** Information about the phone. It is available after Cordova's event `deviceready`. */
    device: DeviceRecord
  }
  interface Navigator {
    /**
     * The Cordova plugin that closes the app. It only exists on Android, because other phones don't let an app close
     * itself.
     */
    app?: { exitApp(): void }
  }
}

export const phone = (): DeviceRecord => window.device

export const isAndroid = () => phone().platform.toUpperCase() === 'ANDROID'

export const exitApp = () => navigator.app?.exitApp()
