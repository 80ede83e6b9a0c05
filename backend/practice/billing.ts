/*
 * Serves the billing tab: the countries and currencies to choose from, the number of the last
 * invoice, and the billing details themselves. The `countries` table feeds both the choices and
 * the check on saving, so what the app offers and what a save accepts stay the same. Saving can
 * also complete the change from client to specialist.
 */
import { isInvoiceNumber } from '@/core/formats/invoiceNumber'
import type { BillingTab } from '@/types/practice'
import { countryName } from '../catalogs/places'
import { issuedBy } from '../invoices/ledger'
import { signedIn } from '../people/signedIn'
import { languageOf } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import { ownerOf } from './owner'
import { isPricedOutside, keepCurrencies } from './pricedCurrencies'
import { becomeSpecialist } from './wizard'

export const billingRoutes = routes()

/** The countries where a practice can be registered, with the VAT in percent and the currencies of its payouts. */
const countries: Record<string, { vat: string; currencies: string[] }> = {
  BG: { vat: '20', currencies: ['EUR'] },
  DE: { vat: '19', currencies: ['EUR'] },
  ES: { vat: '21', currencies: ['EUR'] },
  FR: { vat: '20', currencies: ['EUR'] },
  GR: { vat: '24', currencies: ['EUR'] },
  HR: { vat: '25', currencies: ['EUR'] },
  PL: { vat: '23', currencies: ['EUR'] },
  RO: { vat: '19', currencies: ['RON', 'EUR'] },
  UA: { vat: '20', currencies: ['EUR'] },
}

billingRoutes.get('/rest/v2/user/details/countriesWithVAT', signedIn, (c) => {
  const locale = languageOf(c)
  const named = Object.entries(countries).map(([code, { vat }]) => ({
    code,
    vat,
    name: countryName(code, locale),
  }))
  // Sorted by the rules of the user's language, because the names are translated and their order
  // differs between languages.
  return c.json(named.sort((one, other) => one.name.localeCompare(other.name, locale)))
})

// Gives one row for each pair of country and currency, so EUR appears once per country and Romania
// has two rows.
billingRoutes.get('/rest/v2/specialist/profile/bankCurrencies', signedIn, (c) =>
  c.json(
    Object.entries(countries).flatMap(([countryCode, { currencies }]) =>
      currencies.map((code) => ({ code, name: code, countryCode })),
    ),
  ),
)

billingRoutes.get('/rest/v2/specWizard/billingInfo', signedIn, (c) =>
  c.json(ownerOf(c).practice.billing ?? { bankAccounts: [] }),
)

// Takes the last entry of the ledger for this user, or an empty text before the first invoice.
billingRoutes.get('/rest/v2/specWizard/lastGenereatedInvoiceID', signedIn, (c) =>
  c.json(issuedBy(c, c.var.user.id).at(-1)?.number ?? ''),
)

// Lets the app ask beforehand whether anything is priced outside the given currencies. It changes
// nothing.
billingRoutes.post('/rest/v2/specWizard/checkProductsForOtherCurrencies', signedIn, async (c) => {
  const { currencies } = await c.req.json<{ currencies: string[] }>()
  if (isPricedOutside(c, ownerOf(c), currencies)) {
    throw new Refusal({ errorCode: -2434, errorMessage: 'Something is priced in another currency' })
  }
  return c.json(true)
})

billingRoutes.post('/rest/v2/specWizard/billingInfo', signedIn, async (c) => {
  const owner = ownerOf(c)
  const billing = await c.req.json<BillingTab>()
  // A missing or unknown country offers no currencies, so the check below refuses it whatever
  // accounts were sent.
  const offered = countries[billing.legalCountryID ?? '']?.currencies ?? []
  const held = billing.bankAccounts?.map(({ currency }) => currency) ?? []
  // At least one account is needed, and each must be in a currency of the country. Romania accepts
  // RON and EUR together, while Germany refuses RON.
  if (!held.length || held.some((code) => !offered.includes(code))) {
    throw new Refusal({ translationKey: 'provider.specialistProfile.billingCountryCurrenciesAlert' })
  }
  // The next invoice's number continues from this number, so the number must have the right form.
  if (!isInvoiceNumber(billing.invoiceNr)) {
    throw new Refusal({ translationKey: 'provider.specialistProfile.alertInvoiceNoMustContainOnlyNo' })
  }

  const { person, practice } = owner
  // Both refusals come before this first change, so a rejected form leaves the practice as it was.
  practice.billing = billing
  // The first billing entity is the specialist's own company. All others are clinics.
  if (practice.billingLegals[0]) practice.billingLegals[0].name = billing.company ?? ''
  // Gets the currencies the country offers as well as those the accounts hold, once both are known
  // to agree.
  keepCurrencies(c, owner, { offered, held })
  // Runs last, when the billing details are already in the practice. Somebody whose record has a
  // practice is a specialist by now and skips it.
  if (!person.practice) becomeSpecialist(c, owner)
  return c.json(true)
})
