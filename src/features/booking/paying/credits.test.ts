/*
 * Checks how a typed credit amount is limited and how several amounts shrink to fit a price.
 */
import { expect, it } from 'vitest'
import { capped, fitted } from './credits'

it.each([
  ['the balance', '300', { value: 50, buyLimit: 100 }, 50],
  ['the credit’s limit', '300', { value: 500, buyLimit: 100 }, 100],
  ['the price', '300', { value: 500, buyLimit: 0 }, 200],
  ['whole cents', '10.126', { value: 500 }, 10.13],
  ['zero if it is negative', '-20', { value: 500 }, 0],
  ['zero if it is empty', '', { value: 500 }, 0],
])('limits a typed amount to %s', (_, typed, credit, amount) => {
  // A `buyLimit` of 0 or none sets no limit, so the price of 200 can decide.
  expect(capped(typed, { name: 'Pemix', ...credit }, 200)).toBe(amount)
})

it('when the price drops, the amount from the last credit in the list is reduced', () => {
  const credits = ['Pemix', 'Company'].map((name) => ({ name, value: 500 }))
  // 100.3 - 80.1 leaves 20.2 for "Company", exact only after rounding.
  expect(fitted({ Pemix: 80.1, Company: 100 }, credits, 100.3)).toEqual({ Pemix: 80.1, Company: 20.2 })
})
