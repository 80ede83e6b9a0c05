import { get, post } from '@/store/requests'
import type { Appointment, AppointmentSaveBody } from '@/types/appointment'
import type { AppointmentClient, InstantSessionData, Partner } from '@/types/client'
import { startOf } from './details/draft'

export const canOneToMany = () => get<boolean>('PEMIX_V2', '/specialist/canOneToMany')

export const saveAppointment = (body: AppointmentSaveBody) =>
  post<Partial<Appointment>>('PEMIX_V2', '/appointment/action/addUpdate', body, {
    suppressNotifyErrors: true,
  })

/** Looks for what a save without a reply may have stored, not for another's or a cancelled meeting at that time. */
export async function findSaved(sent: AppointmentSaveBody): Promise<string | undefined> {
  const { sdate, edate, title, uuidConsumer } = sent
  const period = { startDate: sdate, endDate: edate, partner: '' }
  const found = await post<Appointment[]>('PEMIX_V2', '/specialist/getAllAppointments', period)
  const isIt = (app: Appointment) =>
    startOf(app) === sdate && app.title === title && (app.consumerUUID || null) === uuidConsumer
  return found.find((app) => isIt(app) && app.canBeEdited !== false)?.id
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
