/*
 * Lists a specialist's reviews and mails the specialist's replies to their authors. A review
 * doesn't name its client, so `authorOf` finds the person through the meeting under whose id the
 * review is stored. The list uses this for photos and the reply for the recipient.
 */
import { slugify } from '@/core/formats/text'
import type { SpecialistReview } from '@/types/specialistReview'
import { meetingsIn } from '../appointments/records'
import { send } from '../local/outbox'
import { mail } from '../people/mail'
import { nameOf, photoOf, type Specialist } from '../people/person'
import { asSpecialist, findSpecialist, personById } from '../people/records'
import { reviewsOf } from '../people/seed/reviews'
import { signedIn, currentUser } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'

/** Returns the client who wrote a review. Sample reviews have none, since their authors are only names. */
function authorOf(state: State, { practice }: Specialist, review: SpecialistReview) {
  // Compares the objects themselves, not their contents, so it needs the very object stored in
  // `newReviews`. A copied review would find no author.
  const clientId = meetingsIn(state).find(({ id }) => practice.newReviews?.[id] === review)?.clientId
  return clientId ? personById(state, clientId) : undefined
}

export const reviewRoutes = routes()

reviewRoutes.post('/rest/v2/public/provider/getReviews', async (c) => {
  const { userID } = await c.req.json<{ userID: number | null }>()
  // Without a `userID` it looks for the signed-in user; visitors who aren't signed in have no id
  // to look for.
  const specialist = findSpecialist(c, 'id', userID ?? currentUser(c)?.id)
  if (!specialist) return c.json([])
  return c.json<SpecialistReview[]>(
    reviewsOf(specialist).map((review) => {
      // Specialists request their own reviews without a `userID`. Only they see the authors' photos.
      const author = userID ? undefined : authorOf(c, specialist, review)
      // Overwrites `photoPath` even when there is no author, so the reply then has no photo.
      return { ...review, photoPath: author && photoOf(author) }
    }),
  )
})

reviewRoutes.post('/rest/v2/specialist/replyReview', signedIn, async (c) => {
  const specialist = asSpecialist(c.var.user)
  const { id, data } = await c.req.json<{ id: number; data?: string }>()
  // Searches only the specialist's own reviews, so the id of another specialist's review is
  // refused like an unknown one.
  const review = reviewsOf(specialist).find((one) => one.id === id)
  if (!review) throw new Refusal({ errorMessage: 'There is no such review' })
  if (!data?.trim()) throw new Refusal({ translationKey: 'messages.messageCannotBeEmpty' })

  const text = `${nameOf(specialist)} has replied to your review: ${data}`
  const author = authorOf(c, specialist, review)
  // Sample reviews have no person to mail, so the address is formed from the name in the review.
  if (author) mail(c, author, text)
  else send(c, { kind: 'mail', to: `${slugify(review.user)}@example.com`, text })
  return c.json(true)
})
