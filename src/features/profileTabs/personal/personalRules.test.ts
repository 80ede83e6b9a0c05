/*
 * Checks that `isComplete` tells a missing birth date from one that is 0 or negative.
 */
import { expect, it } from 'vitest'
import { isComplete } from './personalRules'

/**
 * Complete except for `birthDate`, so that the date alone decides.
 */
const details = {
  username: 'maya@example.com',
  name: 'Maya',
  surname: 'Lindqvist',
  countryId: 'RO',
  state: 'CJ',
  city: 'Cluj-Napoca',
  address: 'Strada Teilor 12',
  zipCode: '400001',
  genderId: 'F',
  timezone: 'Europe/Bucharest',
}

it.each([
  [undefined, false],
  ['null', false],
  [0, true],
  [-351_000_000_000, true],
])('accepts a birth date of %s: %s', (birthDate, expected) => {
  expect(isComplete({ ...details, birthDate })).toBe(expected)
})
