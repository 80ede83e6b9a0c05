import { remember } from '../server/state'

/** The phones that are registered for push notices, by their ids. */
export const devicesIn = remember(() => new Map<string, { personId: number; deviceType: string }>())

/**
 * Updates that can be offered on `/_local`, by the text on their buttons. The app checks for updates when it starts.
 */
export const updates = {
  none: { version: '4.4.5', mandatory: false },
  optional: { version: '99.0.0', mandatory: false },
  mandatory: { version: '99.0.0', mandatory: true },
}

export const appVersionsIn = remember(() => ({ android: updates.none, ios: updates.none }))
