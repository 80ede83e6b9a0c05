/** The data that our back end adds to a push notification. */
export interface PushAdditionalData {
  tag?: string
  /** The appointment's id. */
  appUuid?: string
  beforeStartMinutes?: string | number
  /** The chat partner's id. */
  id?: string | number
}

export interface PushNotification {
  title?: string
  body?: string
  additionalData?: PushAdditionalData
}

interface PushService {
  initialize(appId: string): void
  /** Tells the push service the id under which our back end knows this phone. */
  login(externalId: string): void
  Notifications: {
    requestPermission(fallbackToSettings: boolean): Promise<boolean>
    addEventListener(name: 'click', handler: (event: { notification: PushNotification }) => void): void
    addEventListener(
      name: 'foregroundWillDisplay',
      handler: (event: { preventDefault(): void }) => void,
    ): void
  }
}

declare global {
  interface ShellPlugins {
    OneSignal: PushService
  }
}

export const pushService = (): PushService => window.plugins.OneSignal
