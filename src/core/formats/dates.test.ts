import { Lang } from 'quasar'
import { afterEach, expect, it, vi } from 'vitest'
import { durationHHmm, formatDateValue, localTimeZone, timeZonesByRegion, utcHHmm } from './dates'

afterEach(() => vi.useRealTimers())

it.each([
  ['2024-05-06T10:00', '2024-05-06T11:30', '01:30'],
  ['2024-05-06T10:00', '2024-05-07T11:00', '01:00'],
  ['2024-05-06T10:00', '2024-05-06T09:30', '23:30'],
])('from %s to %s it is %s', (start, end, duration) => {
  expect(durationHHmm(start, end)).toBe(duration)
})

it('gives the same duration on the day when clocks change', () => {
  vi.stubEnv('TZ', 'Europe/Bucharest')
  vi.useFakeTimers({ now: new Date('2024-03-31T12:00:00Z') })
  expect(durationHHmm('2024-05-06T10:00', '2024-05-06T15:00')).toBe('05:00')
  vi.unstubAllEnvs()
})

it('formats with and without a mask to read by', () => {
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
])('puts the month into its case beside a day, in %s', (isoName, text) => {
  Lang.props = { ...Lang.props, isoName }
  expect(formatDateValue(new Date(2023, 9, 2), 'DD MMMM YYYY')).toBe(text)
  expect(formatDateValue('nonsense', 'DD MMMM YYYY')).toBe('')
})

it('tells the time of day in UTC', () => {
  expect(utcHHmm('2024-05-06T09:05:00+03:00')).toBe('06:05')
  expect(utcHHmm('nonsense')).toBeUndefined()
})

it('lists time zones by region', () => {
  vi.spyOn(Intl, 'supportedValuesOf').mockReturnValue(['America/Indiana/Knox', 'UTC', 'Europe/Bucharest'])
  expect(timeZonesByRegion()).toEqual({ Others: ['UTC'], America: ['Indiana/Knox'], Europe: ['Bucharest'] })
})

it("falls back to the clock's offset without a zone name", () => {
  vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(
    {} as Intl.ResolvedDateTimeFormatOptions,
  )
  const offset = vi.spyOn(Date.prototype, 'getTimezoneOffset')
  offset.mockReturnValue(-330)
  expect(localTimeZone()).toBe('+05:30')
  offset.mockReturnValue(0)
  expect(localTimeZone()).toBe('-00:00')
})
