/*
 * Decides whether a draft may be saved, and if not, which single notice the user sees.
 * `findSaveProblem` lists its objections in order of priority, with the result of
 * `findDurationProblem` among them, and returns the first that applies. Nothing is changed or
 * shown here: `useEditorActions` shows the notice and stops the save. Settings that haven't loaded
 * yet are an empty object, which sets no limits.
 */
import { config } from '@/core/config'
import type { NotifyOptions } from '@/core/notices/notify'
import type { Translator } from '@/core/sharedInstances'
import type { ProfileSettings } from '@/types/user'
import { minutesOf } from '../durations'
import type { Draft } from './draft'

/** A notice that tells why an appointment can't be saved. */
export interface SaveProblem extends NotifyOptions {
  /**
   * Without a kind, `useEditorActions` shows the problem with `hint.notice`.
   */
  kind?: 'error'
}

type Translate = Translator['t']

/** Notices about the form's last fields are shown at the top. At the bottom, they would cover these fields. */
const aboutLastFields = { position: 'top' } as const

export function findDurationProblem(
  duration: string,
  settings: ProfileSettings,
  t: Translate,
): SaveProblem | undefined {
  // A missing limit never objects: no duration is below 0 or above Infinity.
  const { isPremium, appMinDuration: min = 0, appMaxDuration: max = Infinity } = settings
  const minutes = minutesOf(duration)
  // `minutesOf` returns 0 for an invalid duration too, so both cases end here.
  if (!minutes) return { kind: 'error', text: t('appointments.durationGreaterThan0') }
  if (isPremium === false && minutes > max) {
    // A maximum of 90 gives "1 hours 30 minutes", and 120 gives just "2 hours", since there is no
    // remainder.
    const rest = max % 60 ? [max % 60, t('generic.minutes')] : []
    const limit = [Math.floor(max / 60), t('appCalendar.hours'), ...rest]
    return { text: [t('appCalendar.premiumAccNeededForBiggerApp'), ...limit].join(' ') }
  }
  if (minutes < min)
    return { text: t('appCalendar.minimumAppDurationMessage').replace('[minutes]', String(min)) }
}

/** Returns the first reason why the draft can't be saved, or undefined if there is none. */
export function findSaveProblem(
  draft: Draft,
  settings: ProfileSettings,
  freeMeetingsLeft: number | undefined,
  t: Translate,
): SaveProblem | undefined {
  const { sessionTypeCode: sessionType, free } = draft
  const { profileSettings, store } = config.SPA_PATHS().provider
  const isAtOffice = sessionType === 'both' || sessionType === 'offline'

  // The order decides which notice wins when several apply. A free meeting needs no billing data,
  // service type or currency. An unknown number of free meetings counts as 0, which is no
  // objection: only a negative number means that this meeting would exceed what is left.
  const objections: (SaveProblem | false | undefined)[] = [
    (!sessionType || (!free && !(draft.billingLegal && draft.serviceType))) && {
      text: t('generic.alertCompleteAllMandatory'),
    },
    isAtOffice &&
      settings.canSetOfflineMeeting === false && {
        text: t('appointments.mandatoryLocation'),
        learnMore: profileSettings,
      },
    !draft.title?.trim() && { text: t('appointments.mandatoryAppTitle'), learnMore: profileSettings },
    findDurationProblem(draft.duration, settings, t),
    (freeMeetingsLeft ?? 0) < 0 && {
      text: `${t('appointments.youNeedMoreFreeMeetings')}. ${t('appCalendar.getMoreFreeApps')}`,
      learnMore: store,
      ...aboutLastFields,
    },
    draft.privateMeeting &&
      !draft.consumerUUID && { text: t('appCalendar.chooseCustomerForPrivateMeeting'), ...aboutLastFields },
    !free && !draft.currencyCode && { text: t('appCalendar.chooseCurrency'), ...aboutLastFields },
  ]
  return objections.find((objection) => !!objection)
}
