/*
 * Checks the conversions between a date field's value and a local day in zones east of, at and
 * west of Greenwich, where mistakes between UTC and local time move a day in different directions.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { calendarMask, formatDay, isDayAllowed, readDay, readText, withTimeOf, writeDay } from './dateValues'

describe.each([
  ['Europe/Bucharest', -120],
  ['Europe/London', 0],
  ['America/Los_Angeles', 480],
])('in %s', (zone, offset) => {
  beforeEach(() => {
    vi.stubEnv('TZ', zone)
    // Makes sure that the stubbed zone is in effect, as the tests could otherwise pass in the
    // machine's own zone. The offset is negative east of Greenwich.
    expect(new Date(2024, 0, 1).getTimezoneOffset()).toBe(offset)
  })

  it('shows the day that was picked', () => {
    const picked = readText('2024/05/17', calendarMask)!
    const value = writeDay(picked)

    expect(value).toBe(new Date(2024, 4, 17).getTime())
    expect(formatDay(readDay(value), 'DD/MM/YYYY')).toBe('17/05/2024')
  })

  it('stores a year as its first moment in UTC, and still shows that year', () => {
    const value = writeDay(readText('1987', 'YYYY')!, { yearPicker: true })

    expect(value).toBe(Date.UTC(1987, 0, 1))
    expect(formatDay(readDay(value, { yearPicker: true }), 'YYYY')).toBe('1987')
  })

  it.each([
    ['2024-05-17', 'YYYY-MM-DD'],
    ['17.05.2024', 'DD.MM.YYYY'],
    ['2024-05-17', undefined],
  ])('reads the text %s as the same day', (text, formatModel) => {
    const day = readDay(text, { formatModel })
    expect(formatDay(day, 'DD/MM/YYYY')).toBe('17/05/2024')
    // Without a format, `writeDay` returns a timestamp, so there is no text to compare.
    if (formatModel) expect(writeDay(day!, { formatModel })).toBe(text)
  })

  it('keeps the time of day when another day is picked, also when clocks change', () => {
    // In Bucharest and London the clocks change on 31 March 2024, so adding 48 hours would give
    // 15:45. Seconds and milliseconds are dropped.
    const start = new Date(2024, 2, 29, 14, 45, 30, 500)
    const moved = withTimeOf(new Date(2024, 2, 31), start)
    expect(formatDay(moved, 'YYYY-MM-DD HH:mm:ss.SSS')).toBe('2024-03-31 14:45:00.000')
  })
})

it.each([null, '', 'soon', NaN, new Date(NaN)])('finds no day in %s', (value) => {
  expect(readDay(value, { formatModel: 'YYYY-MM-DD' })).toBeUndefined()
})

it('a date picker allows the day of `min`, the day of `max` and all days between them', () => {
  // 17 May is allowed although `min` is at 09:00, since only the days are compared.
  const [min, max] = [new Date(2024, 4, 17, 9), new Date(2024, 4, 20, 1)]
  const offered = ['16', '17', '20', '21'].map((day) => isDayAllowed(`2024/05/${day}`, min, max))
  expect(offered).toEqual([false, true, true, false])
})
