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
    /** What the shell knows of the phone, once it is ready. */
    device: DeviceRecord
  }
  interface Navigator {
    /** Android only: no other phone lets an app close itself. */
    app?: { exitApp(): void }
  }
}

export const phone = (): DeviceRecord => window.device

export const isAndroid = () => phone().platform.toUpperCase() === 'ANDROID'

export const exitApp = () => navigator.app?.exitApp()
