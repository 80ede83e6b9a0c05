import { remember } from '../server/state'

/** The phones that are registered for push notices, by their ids. */
export const devicesIn = remember(() => new Map<string, { personId: number; deviceType: string }>())

/** By the words that stand on the buttons of `/_local`; the app looks at its next start. */
export const updates = {
  none: { version: '4.4.5', mandatory: false },
  optional: { version: '99.0.0', mandatory: false },
  mandatory: { version: '99.0.0', mandatory: true },
}

export const appVersionsIn = remember(() => ({ android: updates.none, ios: updates.none }))
