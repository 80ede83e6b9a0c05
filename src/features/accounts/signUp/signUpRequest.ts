import type { LocationQuery, LocationQueryValue } from 'vue-router'
import { getCookie } from '@/core/cookies'
import { decodeText } from '@/core/query'
import type { SignupRequest } from '@/types/signupRequest'

const textOf = (value?: LocationQueryValue | LocationQueryValue[]) => [value].flat()[0] ?? undefined

const A_MONTH = 30 * 24 * 60 * 60

/** Returns the invite code in the link, and keeps it in a cookie. If the link has no code, returns the stored one. */
export function invitation({ ref }: LocationQuery): string {
  const linked = textOf(ref)
  if (linked === undefined) return getCookie('ref') ?? ''
  // Some links encode their parameters twice, so they are decoded once more after Vue Router.
  const code = decodeText(linked)
  document.cookie = `ref=${encodeURIComponent(code)}; path=/; max-age=${A_MONTH}`
  return code
}

export function referrer({ parent }: LocationQuery): string | null {
  const linked = textOf(parent)
  return getCookie('irf') ?? (linked && linked !== 'undefined' ? linked : document.referrer || null)
}

/** The query parameters that name a campaign, with the misspelt forms that occur in e-mails. */
const campaignFields = new Map<string, 'utmSource' | 'utmMedium' | 'utmCampaign'>([
  ['utm_source', 'utmSource'],
  ['amp;utm_source', 'utmSource'],
  ['utm_medium', 'utmMedium'],
  ['amp;utm_medium', 'utmMedium'],
  ['utm_campaign', 'utmCampaign'],
  ['utm_campaing', 'utmCampaign'],
  ['amp;utm_campaign', 'utmCampaign'],
])

/** Reads the campaign from the page's query. If two parameters set the same field, the later one counts. */
export function campaign(query: LocationQuery) {
  const found = { utmSource: null, utmMedium: null, utmCampaign: null } as Pick<
    SignupRequest,
    'utmSource' | 'utmMedium' | 'utmCampaign'
  >
  for (const [key, value] of Object.entries(query)) {
    const field = campaignFields.get(key)
    const text = textOf(value)
    if (field && text !== undefined) found[field] = decodeText(text)
  }
  return found
}

export const deviceTime = () => ({
  timezoneOffset: new Date().getTimezoneOffset(),
  tzString: Intl.DateTimeFormat().resolvedOptions().timeZone || null,
})
