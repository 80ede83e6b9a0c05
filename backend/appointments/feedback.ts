/*
 * Collects what both parties say about a session: the client's stars and comment, and the
 * specialist's tags. Every route passes through `heldSession`, which admits only the right party
 * and only statuses that allow feedback. A rating arrives in pieces, one answer or comment per
 * request, so each request is merged into `meeting.rating`, and the review in the specialist's
 * practice is rebuilt from the merged result. Both kinds of feedback can be sent again later and
 * then replace what was stored.
 */
import type { AppointmentStatus } from '@/types/appointmentStatus'
import type { AppointmentTag, Rating, RatingQuestion } from '@/types/sessionFeedback'
import { specialities } from '../catalogs/fields'
import { asSpecialist, personById } from '../people/records'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { closed, type Meeting } from './meeting'
import { meetingFor, setStatus } from './records'

/**
 * Stars are stored under these ids, so an id must stay with its question, or old ratings would
 * show up under another one.
 */
const questions = [
  { id: 1, en: 'How well did you feel understood?', ro: 'Cât de bine v-ați simțit înțeles?' },
  { id: 2, en: 'How helpful was the session?', ro: 'Cât de mult v-a ajutat ședința?' },
  { id: 3, en: 'How clear were the explanations?', ro: 'Cât de clare au fost explicațiile?' },
  { id: 4, en: 'How was the session as a whole?', ro: 'Cum a fost ședința în ansamblu?' },
]

/**
 * The statuses in which a session can get feedback. STARTED is among them, because the app asks as soon as somebody
 * leaves the session.
 */
const feedbackStatuses: AppointmentStatus[] = ['STARTED', 'FINISHED', ...closed, 'REFUNDED']

/**
 * Finds the session and checks which side the person is on. `as` is needed because `meetingFor`
 * accepts either party, while each kind of feedback belongs to one of them.
 */
function heldSession(state: State, id: string, personId: number, as: 'clientId' | 'specialistId'): Meeting {
  const meeting = meetingFor(state, id, personId)
  if (meeting[as] !== personId) throw new Refusal({ errorMessage: 'This is for the other party' })
  if (!feedbackStatuses.includes(meeting.status))
    throw new Refusal({ errorMessage: 'This session has not been held' })
  return meeting
}

/** After a session, the client rates it, and the specialist tags it with the specialities that were needed. */
export const feedbackRoutes = routes()

feedbackRoutes.get('/rest/v2/appointment/:id/videoRatingQuestions', signedIn, (c) => {
  const { rating } = heldSession(c, c.req.param('id'), c.var.user.id, 'clientId')
  const text = textFor(c)
  // Taking `id` out leaves just the translations for `text`. A question without an answer has an
  // undefined score.
  return c.json<RatingQuestion[]>(
    questions.map(({ id, ...words }) => ({ id, text: text(words), score: rating?.stars[id] })),
  )
})

feedbackRoutes.post('/rest/v2/appointment/action/rateVideoConference', signedIn, async (c) => {
  const { user } = c.var
  const { appUuid, score, observations } = await c.req.json<Rating>()
  const meeting = heldSession(c, appUuid, user.id, 'clientId')

  // Works on a copy, so the stored rating changes only when the merged result is assigned below.
  const stars = { ...meeting.rating?.stars }
  const [answer] = score
  // Keeps stars between 1 and 5: 7 becomes 5. A score of 0 or null counts as no answer and leaves
  // an earlier one in place.
  if (answer?.data) stars[answer.id] = Math.min(Math.max(answer.data, 1), 5)
  // A null comment keeps the one sent before.
  const comment = observations ?? meeting.rating?.comment ?? ''
  const given = Object.values(stars)
  if (!given.length && !comment) return c.json(true)

  // Must be read before `meeting.rating` is set. `setStatus` gets the unchanged status just to add
  // a line to the history, once per session and not once per page.
  const isFirstPage = !meeting.rating
  meeting.rating = { stars, comment }
  if (isFirstPage) setStatus(c, meeting, meeting.status, { by: user.id, comment: 'Rated' })

  // A comment without stars doesn't become a review, because it would lower the average like a rating of 0.
  if (given.length) {
    const { practice } = asSpecialist(personById(c, meeting.specialistId))
    // The mean covers only the questions answered so far: 5 and 4 give 4.5, whatever is still
    // open.
    const rating = given.reduce((sum, value) => sum + value) / given.length
    // Reviews are keyed by appointment, so later pages update the same review under its first id.
    // A new one is numbered after those present: with 2 stored, it gets 3.
    const id = practice.newReviews?.[meeting.id]?.id ?? Object.keys(practice.newReviews ?? {}).length + 1
    const review = { id, user: user.firstName, rating, comment, timestamp: Date.now() }
    practice.newReviews = { ...practice.newReviews, [meeting.id]: review }
  }
  return c.json(true)
})

feedbackRoutes.get('/rest/v2/appointment/:id/tags', signedIn, (c) => {
  const { id, practice } = asSpecialist(c.var.user)
  const { tags } = heldSession(c, c.req.param('id'), id, 'specialistId')
  const text = textFor(c)
  // Offers the specialities of the specialist's own domain. A null value means that this one
  // hasn't been tagged yet.
  return c.json<AppointmentTag[]>(
    specialities
      .filter(({ domain }) => domain === practice.domain)
      .map(({ id, name }) => ({ id, tag: text(name), value: tags?.[id] ?? null })),
  )
})

// Tags aren't recorded in the appointment's history, because the client can read the history, too.
feedbackRoutes.post('/rest/v2/specialist/tagAppointment', signedIn, async (c) => {
  const { appUUID, tags } = await c.req.json<{ appUUID: string; tags: Omit<AppointmentTag, 'tag'>[] }>()
  const meeting = heldSession(c, appUUID, c.var.user.id, 'specialistId')
  // Replaces the whole set, so tags missing from the request are dropped. A tag sent without a
  // value is stored as 0, which tells it apart from one never sent.
  meeting.tags = Object.fromEntries(tags.map(({ id, value }) => [id, value ?? 0]))
  return c.json(true)
})
