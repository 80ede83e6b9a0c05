/*
 * Checks how hoursByDay turns weekly hours into sessions, with Tuesday as the only checked day.
 * The first table compares all starts of the first Tuesday; the second compares the first start on
 * two Tuesdays in a row, around or after a clock change. Expected times are in UTC.
 */
import { expect, it } from 'vitest'
import type { Week } from '../people/week'
import { hoursByDay } from './weekHours'

/**
 * Monday has hours but isn't checked, so the tests fail if unchecked days are used.
 */
const tuesdays = (meetingDuration: number, ranges: string[]): Week => ({
  meetingType: 'Online',
  meetingDuration,
  outOfOffice: [],
  weekdays: [
    { code: 'MONDAY', checked: false, range: [{ from: '08:00', to: '16:00' }] },
    {
      code: 'TUESDAY',
      checked: true,
      range: ranges.map((text) => ({ from: text.slice(0, 5), to: text.slice(6) })),
    },
  ],
})

/**
 * Days without hours are dropped, so index 0 is the first Tuesday. The default today is a Sunday,
 * hence 03-16.
 */
const startsOf = (week: Week, zone: string, today = '2027-03-14') =>
  hoursByDay(week, zone, Date.parse(`${today}T12:00Z`))
    .filter((hours) => hours.length)
    .map((hours) => hours.map(({ startDate }) => new Date(startDate).toISOString().slice(5, 16)))

it.each([
  [
    'are split into sessions of the set length',
    'Europe/Bucharest',
    45,
    ['08:00-10:00'],
    ['03-16T08:00', '03-16T08:45'],
  ],
  ['may begin on Monday in UTC', 'Europe/Istanbul', 120, ['22:00-02:00'], ['03-15T22:00', '03-16T00:00']],
  ['may end on Wednesday in UTC', 'America/Lima', 60, ['23:00-01:00'], ['03-16T23:00', '03-17T00:00']],
  [
    'give no time twice if two ranges overlap',
    'UTC',
    60,
    ['09:30-11:30', '09:00-10:00'],
    ['03-16T09:00', '03-16T10:30'],
  ],
])('the hours of a Tuesday %s', (_, zone, minutes, ranges, starts) => {
  expect(startsOf(tuesdays(minutes, ranges), zone)[0]).toEqual(starts)
})

// On 03-23, 21:00 UTC is 23:00 in Bucharest. On 03-30 it is already midnight there, yet the
// session still counts as Tuesday's.
it.each([
  ['a morning, in spring', '2027-03-22', '08:00-09:00', ['03-23T08:00', '03-30T08:00']],
  ['the last hour of a day, in spring', '2027-03-22', '21:00-22:00', ['03-23T21:00', '03-30T21:00']],
  ['the first hour of a day, in autumn', '2027-10-25', '21:00-22:00', ['10-25T21:00', '11-01T21:00']],
  [
    'the first hours of a day, after the change in autumn',
    '2027-11-01',
    '21:00-00:00',
    ['11-01T21:00', '11-08T21:00'],
  ],
])('keeps the stored UTC time when the clocks change: %s', (_, today, range, firstStarts) => {
  const days = startsOf(tuesdays(60, [range]), 'Europe/Bucharest', today)
  expect(days.slice(0, 2).map(([first]) => first)).toEqual(firstStarts)
})
