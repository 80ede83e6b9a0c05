/*
 * Builds the choices of session type with labels translated at each call; "Both" is labelled by
 * the key ending in `sessionType.both`.
 */
import { getI18n } from '@/core/sharedInstances'

export const sessionTypeOptions = () =>
  ['Online', 'Offline', 'Both'].map((value) => ({
    value,
    label: getI18n().t(`provider.specialistProfile.sessionType.${value.toLowerCase()}`),
  }))
