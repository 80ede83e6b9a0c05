import { remember } from '../server/state'

/** The phones that are registered for push notifications, by their ids. */
export const devicesIn = remember(() => new Map<string, { personId: number; deviceType: string }>())

/**
 * Sample updates of the phone app. On the developer page `/_local`, developers choose which one the app finds at its
 * start.
 */
export const updates = {
  none: { version: '4.4.5', mandatory: false },
  optional: { version: '99.0.0', mandatory: false },
  mandatory: { version: '99.0.0', mandatory: true },
}

export const appVersionsIn = remember(() => ({ android: updates.none, ios: updates.none }))
