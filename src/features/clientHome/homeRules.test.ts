/*
 * Checks the rules of the client's home page without mounting a component: where links lead, what
 * an appointment offers, when the banner returns and how a company's data is merged. Most rules
 * are plain functions called with literal values. The dismissal rules also depend on the clock and
 * on local storage, which is emptied after each test.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { config } from '@/core/config'
import { getLocalStorage } from '@/core/storage'
import { isClaimPostponed } from '@/features/benefits'
import type { AppointmentStatus } from '@/types/appointmentStatus'
import { actionFor, dotColorFor } from './appointments/statusRules'
import { dismissBanner, isBannerDue } from './banners/dismissal'
import { toCompanyBenefit } from './benefits/companyBenefit'
import { campaignDestination, offerDestination } from './destinations'

vi.mock('@/core/partners/websiteUrl', () => ({ companyWebsiteUrl: (code: string) => `site of ${code}` }))

const website = config.WEBSITE_BASE_PATH
const THREE_DAYS = 3 * 86_400_000

afterEach(() => getLocalStorage().clear())

// Only a leading language or "customer" segment is replaced, so "ab" and the "/ro/x" in the query
// survive. "/help-store-search" stays whole, because "he" isn't followed by the end of a segment.
it.each([
  ['/ro/help-store-search', 'screen', '/customer/help-store-search'],
  ['/help-store-search', 'screen', '/customer/help-store-search'],
  ['/customer/messages', 'screen', '/customer/messages'],
  ['/blog/ab/post?next=/ro/x', 'screen', '/customer/blog/ab/post?next=/ro/x'],
  [`${website}/en/blog?page=2&explicitAuth=theirs`, 'screen', '/customer/blog?page=2'],
  [`${website}/public-assets/guide.pdf`, 'page', `${website}/public-assets/guide.pdf`],
  ['https://other.example/ro/page', 'page', 'https://other.example/ro/page'],
  ['tel:0800', 'call', 'tel:0800'],
  ['javascript:alert(1)', undefined, undefined],
  ['mailto:a@example.com', undefined, undefined],
  ['', undefined, undefined],
])('an offer with the URL "%s" opens a %s', (url, kind, href) => {
  // Without a kind, the expected value is undefined itself, not an object with empty fields.
  expect(offerDestination(url)).toEqual(kind && { kind, href })
})

// A path needs a second segment, so "/ro" opens nothing. "//other.example/page" fails too, because
// the first segment would be empty.
it.each([
  ['/en/vouchers-shop', '/customer/vouchers-shop'],
  ['https://other.example/', 'https://other.example/'],
  ['http://other.example/', undefined],
  ['//other.example/page', undefined],
  ['/ro', undefined],
  [undefined, undefined],
])('a campaign with the URL "%s" opens %s', (url, href) => {
  expect(campaignDestination(url)?.href).toBe(href)
})

// `PAID` is in neither map, so it falls back to "view" and has no color. `canBeBooked` is left out
// here, and only an explicit false prevents booking.
it.each<[AppointmentStatus, action: string, color?: string]>([
  ['READY', 'join', 'emerald'],
  ['BOOKED', 'view', 'emerald'],
  ['BOOKING IN PROGRESS', 'book', 'honey-yellow'],
  ['NEW TIME PROPOSED', 'view', 'honey-yellow'],
  ['CANCELED', 'view', 'grey-700'],
  ['CANCELLED', 'view', 'grey-700'],
  ['PAID', 'view', undefined],
])('an appointment with the status %s offers the action "%s"', (status, action, color) => {
  expect([actionFor({ status, sessionTypeCode: 'Online' }), dotColorFor(status)]).toEqual([action, color])
})

it('offers no "Join" for a session at the office', () => {
  expect(actionFor({ status: 'READY', sessionTypeCode: 'Offline' })).toBe('view')
})

it('offers no booking of an appointment that is being paid', () => {
  expect(actionFor({ status: 'BOOKING IN PROGRESS', sessionTypeCode: 'Online', canBeBooked: false })).toBe(
    'view',
  )
})

// The limits differ at exactly three days: the dialog is no longer postponed, but the banner still
// waits, because its age must exceed the limit.
it.each([
  [THREE_DAYS - 1, true, false],
  [THREE_DAYS, false, false],
  [THREE_DAYS + 1, false, true],
])(
  '%i ms after both were dismissed, the benefits dialog stays away: %s, the free-meeting banner is back: %s',
  (age, isPostponed, isBack) => {
    // The fake clock stands still between the two writes, so both dismissals have the same age.
    vi.useFakeTimers()
    getLocalStorage().setItem('setAddBenefitsSnooze', String(Date.now()))
    dismissBanner()
    vi.advanceTimersByTime(age)
    expect([isClaimPostponed(), isBannerDue()]).toEqual([isPostponed, isBack])
  },
)

it('counts how often the banner was closed, and starts again if the stored value is broken', () => {
  // JSON that was cut off counts as a dismissal at time 0, so the banner is due. The first closing
  // then stores a count of 1 and the second a count of 2.
  getLocalStorage().setItem('freeMeetingDismiss', '{"timest')
  expect(isBannerDue()).toBe(true)
  dismissBanner()
  dismissBanner()
  expect(JSON.parse(getLocalStorage().getItem('freeMeetingDismiss')!)).toMatchObject({ count: 2 })
})

it("uses the app's own logo of a company, and the back end's values for everything else", () => {
  expect(toCompanyBenefit({ code: 'KELVORIS', name: 'Kelvoris SA', storeLogo: '/theirs.png' })).toMatchObject(
    {
      name: 'Kelvoris SA',
      helpLineCode: '2080',
      storeLogo: expect.stringContaining('kelvoris.svg'),
    },
  )
  // For a code that the app has no logo for, the back end's path is turned into a full URL.
  expect(toCompanyBenefit({ code: 'new', storeLogo: '/theirs.png' }).storeLogo).toBe(
    `${website}/public-assets/theirs.png`,
  )
  // Without any logo, the result stays undefined instead of becoming a URL with no picture behind
  // it.
  expect(toCompanyBenefit({}).storeLogo).toBeUndefined()
})
