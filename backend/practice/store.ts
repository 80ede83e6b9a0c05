/*
 * Shows and saves which paid chat products a specialist sells, what they are called, and how many
 * messages clients can write for free. Saving runs all checks before the first change, so a
 * refused request leaves the practice as it was. "No limit" is a number in the form but undefined
 * in the practice, and both routes convert it.
 */
import type { SentStore, StoreTab } from '@/types/practice'
import { currencyOption } from '../catalogs/prices'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { routes } from '../server/routes'
import { ownerOf } from './owner'
import { badInput, checkPrice } from './prices'

/** A specialist's settings for paid chats, and for how many messages clients can write without paying. */
export const storeRoutes = routes()

const path = '/rest/v2/specWizard/store'

/** The app's form needs a number even if no limit is set, so 1000 stands for "no limit". */
const noLimit = 1000

storeRoutes.get(path, signedIn, (c) => {
  const { paidChat, currencies, messageLimits } = ownerOf(c).practice
  const translations = Object.entries(paidChat.names).map(([language, translation]) => ({
    language,
    translation,
  }))
  return c.json<StoreTab>({
    messageLimit: messageLimits?.client ?? noLimit,
    newClientMessageLimit: messageLimits?.newClient ?? noLimit,
    products: paidChat.offers.map(({ product, days, price, currency, isActive }) => ({
      product,
      translation: textFor(c)({ en: `${days} days`, ro: `${days} zile` }),
      price,
      currency: currencyOption(currency),
      currencyCode: currency,
      status: isActive,
    })),
    typeTranslations: [{ translations }],
    currencies: currencies.map(currencyOption),
  })
})

storeRoutes.post(path, signedIn, async (c) => {
  const { practice } = ownerOf(c)
  const { messageLimit, newClientMessageLimit, products, typeTranslations } = await c.req.json<SentStore>()
  const messageLimits = { client: limitOf(messageLimit), newClient: limitOf(newClientMessageLimit) }
  // Only products on sale need a valid price. One that is switched off may keep a price or
  // currency that would be refused now.
  for (const { status, price, currency } of products) if (status) checkPrice(practice, price, currency)

  practice.messageLimits = messageLimits
  const { offers, names } = practice.paidChat
  for (const { product, price, currency, status } of products) {
    // Updates known products only: unknown ones are skipped, and those that weren't sent stay
    // unchanged.
    const offer = offers.find((one) => one.product === product)
    // An empty currency keeps the stored one.
    if (offer) Object.assign(offer, { price, currency: currency || offer.currency, isActive: status })
  }
  for (const { language, translation } of typeTranslations[0]?.translations ?? []) {
    // Only languages that already have a name can be changed, so a request can't add new keys.
    if (Object.hasOwn(names, language)) names[language] = translation.trim()
  }
  return c.json(true)
})

function limitOf(sent: unknown): number | undefined {
  if (typeof sent !== 'number' || sent < 0) throw badInput('A limit is a number, 0 or more')
  // 0 is kept as a real limit, while 1000 becomes undefined. Reading uses `??`, which turns
  // undefined back into 1000 but leaves 0 alone.
  return sent === noLimit ? undefined : sent
}
