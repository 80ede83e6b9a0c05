/*
 * Reads the questions and tags of an appointment, and posts the client's rating and the
 * specialist's tags. Both reads may give null, so callers have to cope with that, as `useRating`
 * does with an empty list.
 */
import { apiPath } from '@/core/requests/apiPath'
import { get, post } from '@/core/requests/services'
import type { AppointmentTag, Rating, RatingQuestion } from '@/types/sessionFeedback'

export const getRatingQuestions = (appUuid: string) =>
  get<RatingQuestion[] | null>('PEMIX_V2', apiPath`/appointment/${appUuid}/videoRatingQuestions`)

export const sendRating = (rating: Rating) =>
  post('PEMIX_V2', '/appointment/action/rateVideoConference', rating)

export const getTags = (appUuid: string) =>
  get<AppointmentTag[] | null>('PEMIX_V2', apiPath`/appointment/${appUuid}/tags`)

/**
 * Only `id` and `value` are sent, without the tag's text.
 */
export const saveTags = (appUUID: string, tags: AppointmentTag[]) =>
  post('PEMIX_V2', '/specialist/tagAppointment', {
    appUUID,
    tags: tags.map(({ id, value }) => ({ id, value })),
  })
