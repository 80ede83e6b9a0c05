import { config } from '@/core/config'
import { apiPath } from '@/core/requests/apiPath'
import { sendApiRequest } from '@/core/requests/request'
import type { AppointmentTimes, Party, VideoSessionTokens } from '@/types/videoSession'

const { PEMIX_V2, PEMIX_PUBLIC_V2 } = config.MODULE_PATHS

const get = <Reply>(path: string, modulePath: string = PEMIX_V2) =>
  sendApiRequest<Reply>({ type: 'GET', modulePath, path })

const act = <Reply>(action: string, data: unknown) =>
  sendApiRequest<Reply>({ modulePath: PEMIX_V2, path: `/appointment/action/${action}`, data })

/** Each is a browser's name, perhaps followed by "/" and how its version begins. */
export const getUnsupportedBrowsers = () =>
  get<string[] | null>('/opentokUnsupportedBrowsers', PEMIX_PUBLIC_V2)

/** Replies with the phone number to which a code has gone, when one is needed. */
export async function requestJoin(id: string, isProvider: boolean): Promise<string | undefined> {
  const reply = await act<string>(isProvider ? 'startAppointment' : 'joinAppointment', { code: id, name: '' })
  const needsNoCode = isProvider || reply === config.constants.infoStrings.NO_TWO_FACTOR_AUTHENTICATION
  return needsNoCode ? undefined : String(reply)
}

export const sendJoinCode = (code: string, id: string) => act('checkJoinCode', [code, id, 'web'])

export const getVideoData = async (id: string, party: Party) =>
  get<VideoSessionTokens>(apiPath`/appointment/${id}/videoData/${party}`)

export const getTimes = async (id: string) => get<AppointmentTimes>(apiPath`/appointment/${id}/times`)

export const reportDisconnect = (id: string, data: string) => act('disconnect', { id, data })
