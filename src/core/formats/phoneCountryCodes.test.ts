/*
 * Pins the count, spelling and order of the dial-code labels, because stored profiles contain
 * them.
 */
import { expect, it } from 'vitest'
import { dialCodeLabel, phoneCountryCodes } from './phoneCountryCodes'

const labels = phoneCountryCodes.map(dialCodeLabel)

it('has an option for every label in stored profiles, even if its name or code is wrong', () => {
  expect(labels).toHaveLength(242)
  // A set drops duplicates, so an equal size proves that each label is unique.
  expect(new Set(labels).size).toBe(242)
  expect(labels).toEqual(
    expect.arrayContaining([
      'Romania (+40)',
      'Cayman Islands (+ 345)',
      'Guyana (+595)',
      'Paraguay (+595)',
      'Kazakhstan (+77)',
      'Dominican Republic (+1849)',
    ]),
  )
  // Reunion directly follows Rwanda, against alphabetical order.
  expect(labels.indexOf('Reunion (+262)')).toBe(labels.indexOf('Rwanda (+250)') + 1)
})
