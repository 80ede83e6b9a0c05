/*
 * Answers the requests behind a specialist's public page: profile, short details, stars, reviews
 * and paid chats. The routes look the specialist up by `pemixUrl` or by id, and then `profileOf`,
 * `detailsOf` or `paidChatOf` shapes the answer. Signing in is needed just for recommending a
 * profile to a friend, which also changes state by counting the share.
 */
import type { PaidChat } from '@/types/paidChat'
import type { SpecialistDetails } from '@/types/specialistDetails'
import type { SpecialistProfile } from '@/types/specialistProfile'
import { spokenLanguages } from '../catalogs/languages'
import { send } from '../local/outbox'
import { nameOf, paidChatsOffered, photoOf, type Specialist } from '../people/person'
import { findSpecialist, specialistsIn } from '../people/records'
import { ratingOf, reviewsOf } from '../people/seed/reviews'
import { signedIn, currentUser } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import { specialitiesOf } from './guest'

/** A specialist's public profile, with the reviews and the prices of paid chats. */
export const profileRoutes = routes()

const profilePage = '/rest/v2/public/profile-page/:pemixUrl'

// An unknown `pemixUrl` gives an empty object with a normal status here and for the stars, whereas
// the routes for a single specialist's details answer with "not found".
profileRoutes.get(`${profilePage}/profile-model`, (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  return c.json(specialist ? profileOf(c, specialist) : {})
})

profileRoutes.get(`${profilePage}/specialist-details`, (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  return specialist ? c.json(detailsOf(c, specialist)) : c.notFound()
})

profileRoutes.get(`${profilePage}/stars`, (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  return c.json(specialist ? { rating: ratingOf(specialist), ratingCount: reviewsOf(specialist).length } : {})
})

// Filters the whole list instead of looking up each slug. Unknown slugs therefore drop out, a
// repeated slug yields one entry, and the order is that of `specialistsIn`, not of the request.
profileRoutes.post('/rest/v2/public/provider/bySlugs', async (c) => {
  const slugs: string[] = await c.req.json()
  const found = specialistsIn(c).filter(({ practice }) => slugs.includes(practice.pemixUrl))
  return c.json(found.map((specialist) => detailsOf(c, specialist)))
})

profileRoutes.get('/rest/v2/public/specialist-details/:userID', (c) => {
  const specialist = findSpecialist(c, 'id', c.req.param('userID'))
  return specialist ? c.json(detailsOf(c, specialist)) : c.notFound()
})

// The answer is `null` both for an unknown specialist and for one who offers no paid chats, so an
// answer with products has at least one of them.
profileRoutes.get(`${profilePage}/paidChatProducts`, (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  return c.json(specialist && paidChatsOffered(specialist).length ? paidChatOf(c, specialist) : null)
})

profileRoutes.post('/rest/v2/public/provider/getReviewsWithCount', async (c) => {
  const { userID, amount, index } = await c.req.json()
  const specialist = findSpecialist(c, 'id', userID)
  const reviews = specialist ? reviewsOf(specialist) : []
  // `index` is a position, not a page number: index 5 with amount 5 returns the sixth to the tenth
  // review. Both have to arrive as numbers, because `+` would join texts. `count` is the total,
  // whatever part is returned.
  return c.json({ count: reviews.length, list: reviews.slice(index, index + amount) })
})

profileRoutes.post('/rest/v2/user/sendToAFriend', signedIn, async (c) => {
  const { to, message, profileURL } = await c.req.json()
  const { practice } = c.var.user
  // Counts for the sender, and just if the sender is a specialist, because others have no
  // practice. The first share turns a missing count into 1.
  if (practice) practice.shares = (practice.shares ?? 0) + 1
  // The encoding keeps a slash or question mark in `profileURL` from splitting the path of the
  // link.
  send(c, {
    kind: 'mail',
    to,
    text: message,
    link: `/customer/a/${encodeURIComponent(profileURL)}`,
  })
  return c.json(true)
})

function profileOf(c: Call, specialist: Specialist): SpecialistProfile {
  // Specialities A, B and C give A as the main one and leave B and C for `specs`, so the main one
  // isn't repeated there.
  const [main, ...others] = specialitiesOf(c, specialist)
  const {
    profileID,
    profession,
    about,
    price,
    currency,
    domain,
    preferences,
    links,
    qualifications,
    licensedIn,
  } = specialist.practice
  // The order matters around `links`: the fields below it win over a link of the same name, but
  // those above it would be replaced. A language without an entry in the catalog appears as its
  // code. Without qualifications, their three lists are undefined and drop out of the JSON.
  return {
    profile: {
      profileID,
      profession,
      price,
      currency,
      ...links,
      userID: specialist.id,
      fName: specialist.firstName,
      lName: specialist.lastName,
      specialization: main,
      mainSpeciality: main,
      mainSpecialityCode: specialist.practice.specialities[0],
      description: about,
      photoSrc: photoOf(specialist),
      rating: ratingOf(specialist),
      ratingCount: reviewsOf(specialist).length,
      sendMoneyBack: preferences.sendMoneyBack,
      domainObjs: [{ code: domain }],
      specs: others,
      langs: specialist.practice.languages.map(
        (code) => spokenLanguages.find((language) => language.code === code)?.name ?? code,
      ),
    },
    showChat: preferences.showChat,
    educations: qualifications?.education,
    licenses: qualifications?.licenses,
    memberships: qualifications?.memberships,
    licensedIn,
  }
}

/**
 * Visitors may ask too, so there may be no current user. `canBookFrom` is then true, as it is for
 * a client without stores; it is false just when a client with stores meets a specialist of the
 * domain `MEDICAL`.
 */
const detailsOf = (c: Call, specialist: Specialist): SpecialistDetails => ({
  userID: specialist.id,
  providerUrl: specialist.practice.pemixUrl,
  name: nameOf(specialist),
  photoSrc: photoOf(specialist),
  descriptionFull: specialist.practice.description,
  // A company can exclude some specialists. In the demo, clients who belong to a company can't book doctors.
  canBookFrom: !(currentUser(c)?.details.stores.length && specialist.practice.domain === 'MEDICAL'),
  proactiveSearchMessage: specialist.practice.greeting,
})

/**
 * The label of each product is made from its length, so 30 days reads "30 days" or "30 zile".
 */
function paidChatOf(c: Call, specialist: Specialist): PaidChat {
  const text = textFor(c)
  const { EN: en = '', RO: ro = '' } = specialist.practice.paidChat.names
  return {
    type: text({ en, ro }),
    products: paidChatsOffered(specialist).map(({ product, days, price, currency }) => ({
      product,
      translation: text({ en: `${days} days`, ro: `${days} zile` }),
      price,
      clientPrice: price,
      currencyCode: currency,
      status: true,
    })),
  }
}
