import { getLocalStorage } from '@/core/storage'

/** The local storage key for the time at which the client last chose "Remind me later". */
const KEY = 'setPersonalEmailSnooze'
const THREE_DAYS = 3 * 86_400_000

export const postpone = () => getLocalStorage().setItem(KEY, String(Date.now()))
export const endPostponement = () => getLocalStorage().removeItem(KEY)

/** True if the client has chosen "Remind me later" before. Then only the last slide, with the questions, is shown. */
export const wasPostponed = () => getLocalStorage().getItem(KEY) !== null

export const isPostponed = () => Date.now() - Number(getLocalStorage().getItem(KEY)) < THREE_DAYS
