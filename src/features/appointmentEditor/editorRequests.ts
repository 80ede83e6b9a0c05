import { get, post } from '@/store/requests'
import type { Appointment, AppointmentSaveBody } from '@/types/appointment'
import type { AppointmentClient, InstantSessionData, Partner } from '@/types/client'

export const canOneToMany = () => get<boolean>('PEMIX_V2', '/specialist/canOneToMany')

export const saveAppointment = (body: AppointmentSaveBody) =>
  post<Partial<Appointment>>('PEMIX_V2', '/appointment/action/addUpdate', body, {
    suppressNotifyErrors: true,
  })

/** Looks for what a save without a reply may have stored. */
export async function findSaved({ sdate, edate, title }: AppointmentSaveBody): Promise<string | undefined> {
  const period = { startDate: sdate, endDate: edate, partner: '' }
  const found = await post<Appointment[]>('PEMIX_V2', '/specialist/getAllAppointments', period)
  return found.find((app) => (app.startDate ?? app.sd) === sdate && app.title === title)?.id
}

export const createClient = (client: AppointmentClient) =>
  post<Partner>('PEMIX_V2', '/account/createAppointmentClient', client)

export const getInstantSessionData = () =>
  get<InstantSessionData>('PEMIX_V2', '/appointment/info/getInstantSessionData')

/** Resolves with the new appointment's id. */
export const startInstantSession = (clientId: number | string, minutes: number) =>
  post<string>('PEMIX_V2', '/appointment/info/startInstantSession', {
    id: clientId,
    data: { minutes, msg: '' },
  })
