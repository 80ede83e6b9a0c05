import { get, post } from '@/store/requests'
import type { Appointment, AppointmentSaveBody } from '@/types/appointment'
import type { AppointmentClient, InstantSessionData, Partner } from '@/types/client'

export const canOneToMany = () => get<boolean>('PEMIX_V2', '/specialist/canOneToMany')

export const saveAppointment = (body: AppointmentSaveBody) =>
  post<Partial<Appointment>>('PEMIX_V2', '/appointment/action/addUpdate', body, {
    suppressNotifyErrors: true,
  })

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
