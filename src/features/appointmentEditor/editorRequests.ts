import { hasSameValues } from '@/core/requests/saveOnce'
import { get, post } from '@/core/requests/services'
import type { Appointment, AppointmentSaveBody } from '@/types/appointment'
import type { AppointmentClient, InstantSessionData, Partner } from '@/types/client'
import { draftOf, saveBodyOf } from './details/draft'

export const canOneToMany = () => get<boolean>('PEMIX_V2', '/specialist/canOneToMany')

export const saveAppointment = (body: AppointmentSaveBody) =>
  post<Partial<Appointment>>('PEMIX_V2', '/appointment/action/addUpdate', body, {
    suppressNotifyErrors: true,
  })

/** Looks for a stored appointment with the values of `sent`. If a save got no reply, this tells whether it worked. */
export async function findSaved(sent: AppointmentSaveBody): Promise<Appointment | undefined> {
  const { sdate, edate, isFree, price, currencyCode, uuidProvider } = sent
  const period = { startDate: sdate, endDate: edate, partner: '' }
  const found = await post<Appointment[]>('PEMIX_V2', '/specialist/getAllAppointments', period)
  // These fields aren't compared, because the back end may have changed them.
  const ignoredFields = { uuidProvider, ...(isFree && { price, currencyCode }) }
  const isIt = (app: Appointment) => hasSameValues({ ...saveBodyOf(draftOf(app)), ...ignoredFields }, sent)
  return found.find((app) => app.canBeEdited !== false && isIt(app))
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
