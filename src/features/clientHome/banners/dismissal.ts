import { getLocalStorage } from '@/core/storage'

const THREE_DAYS = 3 * 86_400_000
const BANNER_KEY = 'freeMeetingDismiss'

export const isBannerDue = () => Date.now() - lastDismissal().timestamp > THREE_DAYS

export function dismissBanner(): void {
  const dismissal = { timestamp: Date.now(), count: lastDismissal().count + 1 }
  getLocalStorage().setItem(BANNER_KEY, JSON.stringify(dismissal))
}

/** Returns zeros if the banner was never closed, or if the stored value is broken. */
function lastDismissal(): { timestamp: number; count: number } {
  const { timestamp, count } = getLocalStorage().getJson<Record<string, unknown>>(BANNER_KEY) ?? {}
  return { timestamp: Number(timestamp) || 0, count: Number(count) || 0 }
}
