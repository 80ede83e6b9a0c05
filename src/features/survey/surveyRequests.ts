import { apiPath } from '@/core/requests/apiPath'
import { config } from '@/core/config'
import { sendApiRequest } from '@/core/requests/request'
import type { NpsQuestion } from '@/types/survey'

/** What a survey asks about. */
export type NpsEventType = 'VIDEO_SESSION' | 'ASSESSMENT' | 'SYMPTOM_CHECKER'

interface NpsAnswer {
  uuid: string
  questionCode: NpsQuestion['questionCode']
  answer: number | string
}

const ask = <Reply>(type: string, path: string, data?: unknown) =>
  sendApiRequest<Reply>({ type, path, data, modulePath: config.MODULE_PATHS.NPS })

export const requestNps = (eventTypeCode: NpsEventType, eventTypeSubcategoryCode?: string) =>
  ask('POST', '/create', { eventTypeCode, eventTypeSubcategoryCode })

/** The survey that waits for the user, if one does. */
export const findPendingNps = () => ask<{ uuid?: string } | null>('GET', '/nps-check')

export const getNpsQuestion = (uuid: string) => ask<NpsQuestion>('GET', apiPath`/get-question/${uuid}`)

export const saveNpsAnswer = (answer: NpsAnswer) => ask('POST', '/save-answer', answer)

export const dismissNps = (uuid: string) => ask('PATCH', apiPath`/dismiss/${uuid}`)
