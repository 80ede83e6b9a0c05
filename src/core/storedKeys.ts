/**
 * The keys of everything that local storage or session storage holds about a person. A log-out removes it, because
 * others may use the same phone.
 */
export const personalKeys = [
  'SSOcookie',
  'appsLastSavedFilter',
  'automatedMatchingState',
  'benefitsVerification',
  'com.opentok.hardwaresetup.audio',
  'com.opentok.hardwaresetup.video',
  'drafts',
  'freeMeetingDismiss',
  'freeMeetingState',
  'lastUsername',
  'loginAction',
  'newsletterSubscribed',
  'pemix_utm',
  'placedOrders',
  'qPemixChatState',
  'respondentIds',
  'role',
  'setAddBenefitsSnooze',
  'setPersonalEmailSnooze',
  'unsentMessages',
  'userLang',
  'userRole',
] as const

/** These may stay after a log-out, because they say nothing about the person. */
type LastingKey = 'appNeedsUpdate' | 'logOutPending' | 'wizardOk'

/** The storages take no other keys. */
export type StoredKey = (typeof personalKeys)[number] | LastingKey
