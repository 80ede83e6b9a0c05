/*
 * Serves a specialist's public page and the first steps of a booking. Nearly every route finds the
 * specialist through findBy and then hands over to a function that shapes the reply, such as
 * profileOf, detailsOf or bookingOf. Slots come from slotsOf at each request, so a booking step
 * looks its slot up again instead of trusting an earlier reply. Prices for a first session come
 * from ownPriceOf, both in the preview and in the booking.
 */
import type { Context } from 'hono'
import type { BookingAppDetails } from '@/types/booking'
import type { BlogPost } from '@/types/blogPost'
import type { PaidChat } from '@/types/paidChat'
import type { AvailabilitySlot, SlotsReply } from '@/types/slot'
import type { SpecialistDetails } from '@/types/specialistDetails'
import type { SpecialistProfile } from '@/types/specialistProfile'
import { textFor } from '../localeText'
import { send } from '../outbox'
import { Refusal, routes, signedIn, type BackendEnv } from '../routes'
import { specialities } from '../seed/fields'
import { spokenLanguages } from '../seed/languages'
import { articles, type Article } from '../seed/posts'
import { descriptionOf, educationsOf, licencesOf, membershipsOf, paidChatPrices } from '../seed/profiles'
import { ratingOf, reviewsOf } from '../seed/reviews'
import type { Specialist } from '../seed/specialists'
import { slotsOf } from '../slots'

/** A specialist's public profile: who it is, when one can meet and what that costs, reviews and articles. */
export const profileRoutes = routes()

const profilePage = '/rest/v2/public/profile-page/:pemixUrl'

/**
 * Both sides are compared as text, because values from a path are strings while user ids are
 * numbers.
 */
const findBy = (c: Context<BackendEnv>, key: 'pemixUrl' | 'userID' | 'profileID', value?: unknown) =>
  c.var.state.specialists.find((specialist) => String(specialist[key]) === String(value))

profileRoutes.get(`${profilePage}/profile-model`, (c) => {
  const specialist = findBy(c, 'pemixUrl', c.req.param('pemixUrl'))
  // An unknown specialist gives an empty object here, whereas the details routes answer 404.
  return c.json(specialist ? profileOf(c, specialist) : {})
})

profileRoutes.get(`${profilePage}/specialist-details`, (c) => {
  const specialist = findBy(c, 'pemixUrl', c.req.param('pemixUrl'))
  return specialist ? c.json(detailsOf(c, specialist)) : c.notFound()
})

profileRoutes.get('/rest/v2/public/specialist-details/:userID', (c) => {
  const specialist = findBy(c, 'userID', c.req.param('userID'))
  return specialist ? c.json(detailsOf(c, specialist)) : c.notFound()
})

profileRoutes.get(`${profilePage}/paidChatProducts`, (c) => {
  const specialist = findBy(c, 'pemixUrl', c.req.param('pemixUrl'))
  // Null tells the page that there is no chat to buy, whether the specialist is unknown or offers
  // sessions as well.
  return c.json(specialist?.free === 'chatOnly' ? paidChatOf(c, specialist) : null)
})

profileRoutes.get('/rest/v2/public/availableSlots/:userID', (c) => {
  const specialist = findBy(c, 'userID', c.req.param('userID'))
  if (!specialist) return c.notFound()
  const from = Number(c.req.query('from')) || 0
  // A missing or unreadable bound leaves that end open: from becomes 0 and to becomes Infinity.
  const to = Number(c.req.query('to')) || Infinity
  // The start belongs to the range and the end doesn't, so two adjoining ranges never repeat a
  // slot.
  const slots = slotsOf(specialist).filter(({ startDate }) => startDate >= from && startDate < to)
  const { price, currency } = specialist
  return c.json<SlotsReply>({ slots, price, currency })
})

profileRoutes.post('/rest/v2/public/provider/getReviewsWithCount', async (c) => {
  const { userID, amount, index } = await c.req.json()
  const specialist = findBy(c, 'userID', userID)
  const reviews = specialist ? reviewsOf(specialist) : []
  // The count covers all reviews, while the list is a part of them: index 2 and amount 3 give the
  // third to the fifth.
  return c.json({ count: reviews.length, list: reviews.slice(index, index + amount) })
})

profileRoutes.get('/api/v1/posts/post/:profileID/page/:page/count/:count/sort/:sort', (c) => {
  const author = findBy(c, 'profileID', c.req.param('profileID'))
  const items = articles.filter((article) => article.author === author?.pemixUrl)
  const count = Number(c.req.param('count'))
  // Pages count from 1, so page 3 with a count of 4 starts at 8.
  const start = (Number(c.req.param('page')) - 1) * count
  // Without an author there is nothing to sign the posts with, so the page stays empty.
  const page = author ? items.slice(start, start + count).map((article) => postOf(article, author)) : []
  return c.json({ data: { items: page, total: items.length } })
})

profileRoutes.get('/public-assets/posts/:slug', (c) => {
  const article = articles.find(({ slug }) => slug === c.req.param('slug'))
  if (!article) return c.notFound()
  const [sky, sun] = article.colours
  // The sun's place depends on the article's id, so pictures differ by more than colour: id 2 puts
  // its centre at 90 + 100 = 190.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 384 265">
    <rect width="384" height="265" fill="${sky}"/><circle cx="${90 + article.id * 50}" cy="110" r="54" fill="${sun}"/>
    <path d="M0 190c90-50 150 20 240-14s110-10 144-30v119H0z" fill="#fff4"/><path d="M0 225c120-40 200 20 384-20v60H0z" fill="#fff6"/>
  </svg>`
  return c.body(picture, 200, { 'Content-Type': 'image/svg+xml' })
})

profileRoutes.get('/rest/v2/public/possiblePrice/pemixUrl/:pemixUrl', (c) => {
  const specialist = findBy(c, 'pemixUrl', c.req.param('pemixUrl'))
  const [first] = specialist ? slotsOf(specialist) : []
  // Offers the first slot alone. The own price is spread last, so it replaces a price that the
  // slot may carry; with no slot the list is empty.
  return c.json({ slots: specialist && first ? [{ ...first, ...ownPriceOf(specialist) }] : [] })
})

profileRoutes.get('/rest/v2/public/bookingWizard/app/:appId', (c) => {
  const appId = c.req.param('appId')
  // The part of a slot's id before the first hyphen is read as the user id, which spares a search
  // through everybody's slots.
  const specialist = findBy(c, 'userID', appId.split('-')[0])
  return c.json(bookingOf(specialist, ({ id }) => id === appId))
})

profileRoutes.get('/rest/v2/public/bookingWizard/slot/:pemixUrl/:slotStart/details', (c) => {
  const specialist = findBy(c, 'pemixUrl', c.req.param('pemixUrl'))
  // A start time is enough to name the slot, since the specialist is known from the path.
  return c.json(bookingOf(specialist, ({ startDate }) => startDate === Number(c.req.param('slotStart'))))
})

/** Made from the name; whoever brings a friend earns credit by it. */
profileRoutes.get('/rest/v2/account/createReferralForUser', signedIn, (c) => {
  const { firstName, id } = c.var.user.details
  // Ana with the id 12 gets ANA12; the id keeps people of the same first name apart.
  return c.json(`${firstName.toUpperCase()}${id}`)
})

profileRoutes.post('/rest/v2/user/sendToAFriend', signedIn, async (c) => {
  const { to, message, profileURL } = await c.req.json()
  // The profile address is encoded, so that slashes or question marks in it can't break the link.
  send(c.var.state, {
    kind: 'mail',
    to,
    text: message,
    link: `/customer/a/${encodeURIComponent(profileURL)}`,
  })
  return c.json(true)
})

/**
 * The path comes without /rest in front; bookingOf and postOf add it themselves.
 */
const photoOf = ({ userID, photo }: Specialist) => (photo === 'none' ? '' : `/public/call/getPhoto/${userID}`)

function profileOf(c: Context, specialist: Specialist): SpecialistProfile {
  const text = textFor(c)
  // The first speciality becomes the main one and the others go into specs. A code missing from
  // the list is shown as it is.
  const [main, ...others] = specialist.specialities.map((code) => {
    const speciality = specialities.find((entry) => entry.code === code)
    return speciality ? text(speciality.name) : code
  })
  const { userID, profileID, fName, lName, profession, about, price, currency, domain, free } = specialist
  // Some values are derived here. Money back is offered from 201 sessions on, not at 200, and one
  // licence is enough to set licensedIn. The chat shows for both kinds of free chat, although
  // paidChatProducts has prices for chatOnly alone.
  return {
    profile: {
      ...{ userID, profileID, fName, lName, profession, price, currency },
      specialization: main,
      mainSpeciality: main,
      mainSpecialityCode: specialist.specialities[0],
      description: about,
      photoSrc: photoOf(specialist),
      rating: ratingOf(specialist),
      ratingCount: specialist.reviews,
      sendMoneyBack: specialist.sessions > 200,
      domainObjs: [{ code: domain }],
      specs: others,
      langs: specialist.languages.map(
        (code) => spokenLanguages.find((language) => language.code === code)?.name ?? code,
      ),
    },
    showChat: free === 'week' || free === 'chatOnly',
    educations: educationsOf(specialist),
    licenses: licencesOf(specialist),
    memberships: membershipsOf(specialist),
    licensedIn: licencesOf(specialist).length ? 'RO' : undefined,
  }
}

/**
 * Booking is closed only when the signed-in account has stores and the specialist is a doctor. A
 * visitor has no account, so the condition fails and booking stays open.
 */
const detailsOf = (c: Context<BackendEnv>, specialist: Specialist): SpecialistDetails => ({
  userID: specialist.userID,
  providerUrl: specialist.pemixUrl,
  name: `${specialist.fName} ${specialist.lName}`,
  photoSrc: photoOf(specialist),
  descriptionFull: descriptionOf(specialist),
  // The companies of the demo pay for wellbeing, not for doctors.
  canBookFrom: !(c.var.account?.details.stores.length && specialist.domain === 'MEDICAL'),
  proactiveSearchMessage: `Hello, I am ${specialist.fName}. What brings you here today?`,
})

/**
 * Client and specialist see the same price, as there is no discount on a chat. The number of days
 * is written into both translations.
 */
function paidChatOf(c: Context, specialist: Specialist): PaidChat {
  const text = textFor(c)
  return {
    type: text({ en: 'Written conversation', ro: 'Conversație scrisă' }),
    products: paidChatPrices(specialist).map(({ product, days, price }) => ({
      product,
      translation: text({ en: `${days} days`, ro: `${days} zile` }),
      price,
      clientPrice: price,
      currencyCode: specialist.currency,
      status: true,
    })),
  }
}

/** What the signed-in client pays for a first session. */
const ownPriceOf = ({ price, firstPrice = price, freeReason }: Specialist) => ({
  price: firstPrice,
  free: firstPrice === 0,
  isFreeReason: freeReason,
})

/**
 * Shared by the two booking routes, which differ just in how they pick the slot: by its id or by
 * its start.
 */
function bookingOf(
  specialist: Specialist | undefined,
  isChosen: (slot: AvailabilitySlot) => boolean,
): BookingAppDetails {
  const slot = specialist && slotsOf(specialist).find(isChosen)
  // Also covers an unknown specialist, since no slot can be found then. The refusal has the
  // default status 400, and the code below can count on both slot and specialist.
  if (!slot) throw new Refusal({ errorMessage: 'This appointment is no longer available' })
  // The price is taken out to be sent as initialPrice. A firstPrice of 0 is kept and makes the
  // session free; the regular price steps in when firstPrice is undefined.
  const { price, ...ownPrice } = ownPriceOf(specialist)
  return {
    ...ownPrice,
    initialPrice: price,
    currency: specialist.currency,
    appUUID: slot.id,
    startDate: slot.startDate,
    endDate: slot.endDate,
    sessionTypeCode: slot.sessionTypeCode,
    specialist: `${specialist.fName} ${specialist.lName}`,
    providerUrl: specialist.pemixUrl,
    providerPhotoSrc: `/rest${photoOf(specialist)}`,
  }
}

function postOf(article: Article, author: Specialist): BlogPost {
  const { id, slug, title, excerpt, category, age } = article
  // The age is in days and counts back from now, so an article never grows older: an age of 3
  // gives a date 259,200,000 milliseconds ago.
  const date = new Date(Date.now() - age * 24 * 60 * 60 * 1000).toISOString()
  return {
    ...{ id, slug, title, excerpt, category, date },
    modified: date,
    image: { src: `/public-assets/posts/${slug}` },
    author: {
      name: `${author.fName} ${author.lName}`,
      pemixSpecialistUrl: author.pemixUrl,
      avatar_urls: { 48: `/rest${photoOf(author)}` },
    },
  }
}
