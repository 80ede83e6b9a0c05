import type { LocationQuery, LocationQueryValue } from 'vue-router'
import { getCookie } from '@/core/cookies'
import type { SignupRequest } from '@/types/signupRequest'

/** Some links bring their values encoded twice. */
function decode(value: string): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}

const textOf = (value?: LocationQueryValue | LocationQueryValue[]) => [value].flat()[0] ?? undefined

const A_MONTH = 30 * 24 * 60 * 60

/** The code of whoever invited the visitor; a link counts before an earlier visit, and is kept for a later one. */
export function invitation({ ref }: LocationQuery): string {
  const linked = textOf(ref)
  if (linked === undefined) return getCookie('ref') ?? ''
  const code = decode(linked)
  document.cookie = `ref=${encodeURIComponent(code)}; path=/; max-age=${A_MONTH}`
  return code
}

export function referrer({ parent }: LocationQuery): string | null {
  const linked = textOf(parent)
  return getCookie('irf') ?? (linked && linked !== 'undefined' ? linked : document.referrer || null)
}

/** Mails garble some of the names. */
const campaignFields = new Map<string, 'utmSource' | 'utmMedium' | 'utmCampaign'>([
  ['utm_source', 'utmSource'],
  ['amp;utm_source', 'utmSource'],
  ['utm_medium', 'utmMedium'],
  ['amp;utm_medium', 'utmMedium'],
  ['utm_campaign', 'utmCampaign'],
  ['utm_campaing', 'utmCampaign'],
  ['amp;utm_campaign', 'utmCampaign'],
])

/** The campaign that a page's query names; of two values for one field the later counts. */
export function campaign(query: LocationQuery) {
  const found = { utmSource: null, utmMedium: null, utmCampaign: null } as Pick<
    SignupRequest,
    'utmSource' | 'utmMedium' | 'utmCampaign'
  >
  for (const [key, value] of Object.entries(query)) {
    const field = campaignFields.get(key)
    const text = textOf(value)
    if (field && text !== undefined) found[field] = decode(text)
  }
  return found
}

export const deviceTime = () => ({
  timezoneOffset: new Date().getTimezoneOffset(),
  tzString: Intl.DateTimeFormat().resolvedOptions().timeZone || null,
})
