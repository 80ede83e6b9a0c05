import type { App } from 'vue'
import { usePemixAnalyticsInit } from '@/core/analytics/pemixAnalytics'
import { areaAt } from '@/core/navigation/page'
import { get } from '@/core/requests/services'

/** Remembers the query of the first URL, which may name a campaign, and fills the tag manager's data layer. */
export function countVisit(app: App): void {
  app.runWithContext(() => usePemixAnalyticsInit()())
  void seedDataLayer()
}

async function seedDataLayer(): Promise<void> {
  const audience = areaAt() === 'provider' ? 'specialist' : 'customer'
  try {
    const entry = await get('PEMIX_V2', `/public/${audience}/dataLayer`)
    window.dataLayer?.push(entry)
  } catch (error) {
    console.error(error)
  }
}
