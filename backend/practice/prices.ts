/*
 * Lists the currencies and billing companies of a practice, and holds the checks that other tabs
 * run before they store a price or a session length. A failed check throws, so callers should run
 * it before their first change.
 */
import { currencyOption } from '../catalogs/prices'
import type { Practice } from '../people/person'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { ownerOf } from './owner'

/** The lists from which specialists choose a price's currency and the company that sends the invoice. */
export const priceRoutes = routes()

priceRoutes.get('/rest/v2/provider/settings/currencies', signedIn, (c) =>
  c.json(ownerOf(c).practice.currencies.map(currencyOption)),
)

priceRoutes.get('/rest/v2/specialist/billingLegals', signedIn, (c) =>
  c.json(ownerOf(c).practice.billingLegals),
)

export const badInput = (errorMessage: string) => new Refusal({ errorCode: -2434, errorMessage })

export function checkPrice({ currencies }: Practice, price: unknown, currency = ''): void {
  if (!currencies.includes(currency)) throw badInput(`You can’t invoice in "${currency}"`)
  // The minimum depends on the currency, so the currency has to be checked first.
  const { minValue } = currencyOption(currency)
  if (typeof price !== 'number' || price < minValue) {
    throw badInput(`The lowest price is ${minValue} ${currency}`)
  }
}

export function checkDuration(minutes: unknown): void {
  // Refuses 0, -15, 22.5 and also the text "45".
  if (!Number.isInteger(minutes) || Number(minutes) <= 0) {
    throw badInput('A session lasts a whole number of minutes, at least one')
  }
}
