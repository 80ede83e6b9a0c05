import { getLocalStorage } from '@/core/storage'

/** The storage key for the time when the client last chose "Remind me later", in epoch milliseconds. */
const KEY = 'setAddBenefitsSnooze'
const THREE_DAYS = 3 * 86_400_000

export const postponeClaim = () => getLocalStorage().setItem(KEY, String(Date.now()))

export const isClaimPostponed = () => Date.now() - Number(getLocalStorage().getItem(KEY)) < THREE_DAYS
