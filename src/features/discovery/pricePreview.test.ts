/*
 * Checks `comparePrices` with a list price of 150 against the kinds of price a client can have. A
 * row names only the flags that differ from `equal`, but the whole result is compared, so a flag
 * that is set by mistake fails too.
 */
import { expect, it } from 'vitest'
import { comparePrices } from './pricePreview'

const listed = { price: 150 }
const equal = { isDiscounted: false, isFree: false, showsListed: false, isFromCompany: false }

it.each([
  ['it is unknown', {}, equal],
  ['it is the list price', { price: 150 }, equal],
  ['it is lower', { price: 120 }, { ...equal, isDiscounted: true, showsListed: true }],
  ['it is zero', { price: 0 }, { ...equal, isDiscounted: true, showsListed: true, isFree: true }],
  ['it is free', { free: true, price: 150 }, { ...equal, isDiscounted: true, isFree: true }],
  [
    'the company pays',
    { free: true, isFreeReason: 'companyBenefits', price: 0 },
    { ...equal, isDiscounted: true, isFree: true, isFromCompany: true },
  ],
])('compares the client’s price with the listed one when %s', (_, own, comparison) => {
  expect(comparePrices(listed, own)).toEqual(comparison)
})
