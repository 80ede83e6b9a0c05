import { searchText } from '@/core/formats/text'
import { getClinicSignupCompanies } from '@/core/partners/currentCompany'
import type { ClinicDetails, ProviderClient } from '@/types/client'

const changes = {
  block: { status: 'Block', label: 'appointments.block', done: 'appointments.blocked' },
  activate: { status: 'Activate', label: 'appointments.activate', done: 'appointments.activated' },
}

/** Clients with any other status count as blocked. */
export const isActive = ({ status }: ProviderClient) => status.toLowerCase() === 'active'

/** Returns how a client's status can be changed: active clients can be blocked, all others activated. */
export const changeFor = (client: ProviderClient) => (isActive(client) ? changes.block : changes.activate)

export type ClientFilter = Record<'name' | 'status', string | null>

const holds = (text: string, part: string | null) => searchText(text).includes(searchText(part ?? ''))

export const filterClients = (clients: ProviderClient[], filter: ClientFilter) =>
  clients.filter(({ name, status }) => holds(name, filter.name) && holds(status, filter.status))

/**
 * Returns the translation keys of the labels for a client's id at a clinic. Some clinics use a phone number as the id,
 * others a benefits code.
 */
export const identifierLabels = ({ clinicCode }: ClinicDetails) =>
  getClinicSignupCompanies()
    .filter(({ code }) => code === clinicCode)
    .flatMap(({ extraSignupFields = [] }) => extraSignupFields)
    .flatMap(({ showInCustomerInfo, labelI18nKey }) => (showInCustomerInfo && labelI18nKey) || [])
