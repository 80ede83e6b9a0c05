import { inject, type App } from 'vue'
import type { LocationQuery, Router } from 'vue-router'
import { post } from '@/core/requests/services'
import { settings } from '@/core/settings'
import { getLocalStorage } from '@/core/storage'

/** A marketing campaign that brought the user here. */
export interface UtmEntry {
  /** Our site's host name. */
  h?: string
  /** The campaign's source, its medium and its name. */
  s?: string
  m?: string
  c: string
  /** The path at which the visit began. */
  e?: string
}

export type TrackingOccasion = 'signup' | 'assessment' | 'booking'

export type CampaignQuery = Record<string, unknown>

const STORAGE_KEY = 'pemix_utm'

function createCampaignTracker(currentQuery: () => LocationQuery) {
  const tracker = {
    getUtmValues: () => getLocalStorage().getJson<UtmEntry[]>(STORAGE_KEY) ?? [],

    /** Stores the campaign that is named in a URL's query, if it isn't stored yet. */
    saveUtmData(query: CampaignQuery = currentQuery()): void {
      const { utm_campaign: c, utm_source: s, utm_medium: m } = query as Record<string, string>
      const entries = tracker.getUtmValues()
      if (!c || entries.some((entry) => entry.c === c)) return
      const entry: UtmEntry = { h: settings.campaignSite || undefined, s, m, c }
      getLocalStorage().setItem(STORAGE_KEY, JSON.stringify([...entries, entry]))
    },

    removeUtmData: () => getLocalStorage().removeItem(STORAGE_KEY),

    /**
     * Tells the back end which campaigns led to a sign-up, a test or a booking. After a booking, the stored campaigns
     * are deleted.
     */
    async saveTracking(type: TrackingOccasion): Promise<void> {
      try {
        const data = tracker.getUtmValues().map(({ h, s, m, c, e }) => ({
          hostname: h,
          source: s,
          medium: m,
          campaign: c,
          entryPath: e,
          type,
          referralPath: window.location.pathname,
        }))
        if (!data.length) return
        await post('PEMIX_PUBLIC_V2', '/cookieTracking', data, { suppressNotifyErrors: true })
        if (type === 'booking') tracker.removeUtmData()
      } catch (error) {
        console.error(error)
      }
    },
  }
  return tracker
}

export type CampaignTracker = ReturnType<typeof createCampaignTracker>

declare module 'vue' {
  interface ComponentCustomProperties {
    $pemixAnalytics: CampaignTracker
    $pemixAnalyticsInit: () => void
  }
}

/**
 * Vue plugin for `$pemixAnalytics`. Call `$pemixAnalyticsInit` once when the app starts: it remembers the first page's
 * query, which may name a campaign.
 */
export const pemixAnalytics = {
  install(app: App) {
    let entryQuery: LocationQuery | undefined
    const router = (): Router => app.config.globalProperties.$router
    const tracker = createCampaignTracker(() => entryQuery ?? router().currentRoute.value.query)
    const init = () => {
      entryQuery ??= router().currentRoute.value.query
    }

    app.config.globalProperties.$pemixAnalytics = tracker
    app.config.globalProperties.$pemixAnalyticsInit = init
    app.provide('pemixAnalytics', tracker)
    app.provide('pemixAnalyticsInit', init)
  },
}

function injectInstalled<Service>(key: string): Service {
  const service = inject<Service>(key)
  if (!service) throw new Error('It might that you forgot to apply app.use(pemixAnalytics)')
  return service
}

export const usePemixAnalytics = (key = 'pemixAnalytics') => injectInstalled<CampaignTracker>(key)
export const usePemixAnalyticsInit = (key = 'pemixAnalyticsInit') => injectInstalled<() => void>(key)
