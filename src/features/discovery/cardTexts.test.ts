/*
 * Checks the texts on a specialist's card at the values where rounding, thresholds or the choice
 * of name could go wrong.
 */
import { expect, it } from 'vitest'
import { fieldName, ratingText, sessionsText } from './cardTexts'

// 4.55 must give "4.6", although `toFixed(1)` alone gives "4.5", because the binary number lies
// slightly below 4.55.
it.each([
  [5, '5.0'],
  [4.51, '4.5'],
  [4.75, '4.8'],
  [4.55, '4.6'],
  [4.567, '4.57'],
  ['4.567', '4.57'],
])('writes the rating %o as %s', (rating, text) => expect(ratingText(rating)).toBe(text))

// Counts are rounded down to the last threshold reached, so 99 is still "30+".
it.each([
  [0, '< 30'],
  [29, '< 30'],
  [30, '30+'],
  [99, '30+'],
  [499, '100+'],
  [999, '500+'],
  [1000, '1000+'],
])('counts %i sessions as %s', (sessions, text) => expect(sessionsText(sessions)).toBe(text))

it.each([
  [{ domain: 'MEDICAL', speciality: 'PSYCHIATRY' }, 'Psychiatry'],
  [{ domain: 'PSIHO', speciality: 'PSYCHIATRY' }, 'Psychology'],
  [{ specialityName: 'Sleep' }, 'Sleep'],
  [{ domain: 'UNKNOWN' }, undefined],
])('finds the name of a specialist’s field of work: %j', (specialist, name) => {
  const domains = [
    { code: 'PSIHO', name: 'Psychology' },
    { code: 'MEDICAL', name: 'Medicine' },
  ]
  expect(fieldName(specialist, domains, [{ code: 'PSYCHIATRY', name: 'Psychiatry' }])).toBe(name)
})
