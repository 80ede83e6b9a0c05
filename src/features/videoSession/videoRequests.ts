import { config } from '@/core/config'
import { apiPath } from '@/core/requests/apiPath'
import { get, post } from '@/core/requests/services'
import type { AppointmentTimes, Party, VideoSessionTokens } from '@/types/videoSession'

const act = <Reply>(action: string, data: unknown) =>
  post<Reply>('PEMIX_V2', `/appointment/action/${action}`, data)

/** Loads the list of unsupported browsers, such as "Opera", or "Chrome/10" for versions that begin with "10". */
export const getUnsupportedBrowsers = () =>
  get<string[] | null>('PEMIX_PUBLIC_V2', '/opentokUnsupportedBrowsers')

/**
 * Tells the back end that the user wants to join the session. If the user must first enter a code, returns the phone
 * number to which the code was sent.
 */
export async function requestJoin(id: string, isProvider: boolean): Promise<string | undefined> {
  const reply = await act<string>(isProvider ? 'startAppointment' : 'joinAppointment', { code: id, name: '' })
  const needsNoCode = isProvider || reply === config.constants.infoStrings.NO_TWO_FACTOR_AUTHENTICATION
  return needsNoCode ? undefined : String(reply)
}

export const sendJoinCode = (code: string, id: string) => act('checkJoinCode', [code, id, 'web'])

export const getVideoData = async (id: string, party: Party) =>
  get<VideoSessionTokens>('PEMIX_V2', apiPath`/appointment/${id}/videoData/${party}`)

export const getTimes = async (id: string) =>
  get<AppointmentTimes>('PEMIX_V2', apiPath`/appointment/${id}/times`)

export const reportDisconnect = (id: string, data: string) => act('disconnect', { id, data })
