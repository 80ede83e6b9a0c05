/*
 * Sends the survey feature's requests to the NPS module. A survey is created for an event, found
 * again by `findPendingNps`, and from then on addressed by its `uuid`, with questions and answers
 * alternating until a question is finished or the survey is dismissed.
 */
import { apiPath } from '@/core/requests/apiPath'
import { config } from '@/core/config'
import { sendApiRequest } from '@/core/requests/request'
import { get, post } from '@/core/requests/services'
import type { NpsQuestion } from '@/types/survey'

export type NpsEventType = 'VIDEO_SESSION' | 'ASSESSMENT' | 'SYMPTOM_CHECKER'

interface NpsAnswer {
  uuid: string
  questionCode: NpsQuestion['questionCode']
  answer: number | string
}

export const requestNps = (eventTypeCode: NpsEventType, eventTypeSubcategoryCode?: string) =>
  post('NPS', '/create', { eventTypeCode, eventTypeSubcategoryCode })

/** Finds the survey that the user still has to answer, if there is one. */
export const findPendingNps = () => get<{ uuid?: string } | null>('NPS', '/nps-check')

/**
 * The back end picks the question, so repeating this call also reveals whether the last answer was
 * saved.
 */
export const getNpsQuestion = (uuid: string) => get<NpsQuestion>('NPS', apiPath`/get-question/${uuid}`)

export const saveNpsAnswer = (answer: NpsAnswer) => post('NPS', '/save-answer', answer)

export const dismissNps = (uuid: string) =>
  sendApiRequest({ type: 'PATCH', modulePath: config.MODULE_PATHS.NPS, path: apiPath`/dismiss/${uuid}` })
