/*
 * Checks the date helpers with fixed inputs and exact texts. Some tests replace the time zone, the
 * clock, Quasar's language or a part of `Intl`, because the helpers read these themselves instead
 * of taking them from the caller.
 */
import { Lang } from 'quasar'
import { expect, it, vi } from 'vitest'
import { durationHHmm, formatDateValue, localTimeZone, timeZonesByRegion, utcHHmm } from './dates'

// Whole days are dropped: 1500 minutes leave 60. A negative difference wraps round: -30 becomes
// 1410 minutes, which is 23:30.
it.each([
  ['2024-05-06T10:00', '2024-05-06T11:30', '01:30'],
  ['2024-05-06T10:00', '2024-05-07T11:00', '01:00'],
  ['2024-05-06T10:00', '2024-05-06T09:30', '23:30'],
])('from %s to %s, the duration is %s', (start, end, duration) => {
  expect(durationHHmm(start, end)).toBe(duration)
})

it('gives the same duration on the day when clocks change', () => {
  vi.stubEnv('TZ', 'Europe/Bucharest')
  // Clocks in Bucharest go forward on this day. The duration depends only on the two given dates,
  // so today's missing hour must not shorten it.
  vi.useFakeTimers({ now: new Date('2024-03-31T12:00:00Z') })
  expect(durationHHmm('2024-05-06T10:00', '2024-05-06T15:00')).toBe('05:00')
})

it('formats a `Date`, and converts a text from one date format to another', () => {
  expect(formatDateValue(' 06-05-2024 09:07 ', 'YYYY/MM/DD HH:mm', 'DD-MM-YYYY HH:mm')).toBe(
    '2024/05/06 09:07',
  )
  expect(formatDateValue(new Date(2024, 4, 6), 'DD.MM.YYYY')).toBe('06.05.2024')
  expect(formatDateValue('nonsense', 'DD.MM.YYYY')).toBe('')
})

it.each([
  ['en-US', '02 October 2023'],
  ['pl', '02 października 2023'],
  ['uk', '02 жовтня 2023'],
  ['hr', '02 listopada 2023'],
  ['el', '02 Οκτωβρίου 2023'],
  ['es', '02 octubre 2023'],
])('writes the month as the language %s does after a day', (isoName, text) => {
  // `formatDateValue` takes the language of the month from `Lang.props`. The spread keeps the
  // other language settings.
  Lang.props = { ...Lang.props, isoName }
  expect(formatDateValue(new Date(2023, 9, 2), 'DD MMMM YYYY')).toBe(text)
  // `Intl` throws on an invalid date, so the month lookup has to stop before formatting.
  expect(formatDateValue('nonsense', 'DD MMMM YYYY')).toBe('')
})

it('formats the time in UTC', () => {
  // In this zone the local time would be 11:35, so reading local hours by mistake would show.
  vi.stubEnv('TZ', 'Asia/Kolkata')
  expect(utcHHmm('2024-05-06T09:05:00+03:00')).toBe('06:05')
  expect(utcHHmm('nonsense')).toBeUndefined()
})

it('lists time zones by region', () => {
  vi.spyOn(Intl, 'supportedValuesOf').mockReturnValue(['America/Indiana/Knox', 'UTC', 'Europe/Bucharest'])
  expect(timeZonesByRegion()).toEqual({ Others: ['UTC'], America: ['Indiana/Knox'], Europe: ['Bucharest'] })
})

it('returns the UTC offset if the time zone has no name', () => {
  vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(
    {} as Intl.ResolvedDateTimeFormatOptions,
  )
  const offset = vi.spyOn(Date.prototype, 'getTimezoneOffset')
  // `getTimezoneOffset` is negative east of UTC, so the sign is flipped: -330 gives 5 hours 30
  // ahead.
  offset.mockReturnValue(-330)
  expect(localTimeZone()).toBe('+05:30')
  offset.mockReturnValue(0)
  expect(localTimeZone()).toBe('-00:00')
})
