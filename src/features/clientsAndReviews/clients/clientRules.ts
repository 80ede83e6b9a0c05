import { searchText } from '@/core/formats/text'
import { getClinicSignupCompanies } from '@/core/partners/currentCompany'
import type { ClinicDetails, ProviderClient } from '@/types/client'

const changes = {
  block: { status: 'Block', label: 'appointments.block', done: 'appointments.blocked' },
  activate: { status: 'Activate', label: 'appointments.activate', done: 'appointments.activated' },
}

/** Every other status counts as blocked. */
export const isActive = ({ status }: ProviderClient) => status.toLowerCase() === 'active'

/** What can be done with a client. */
export const changeFor = (client: ProviderClient) => (isActive(client) ? changes.block : changes.activate)

export type ClientFilter = Record<'name' | 'status', string | null>

const holds = (text: string, part: string | null) => searchText(text).includes(searchText(part ?? ''))

export const filterClients = (clients: ProviderClient[], filter: ClientFilter) =>
  clients.filter(({ name, status }) => holds(name, filter.name) && holds(status, filter.status))

/** The keys of what the client's clinic calls the `remoteId`. */
export const identifierLabels = ({ clinicCode }: ClinicDetails) =>
  getClinicSignupCompanies()
    .filter(({ code }) => code === clinicCode)
    .flatMap(({ extraSignupFields = [] }) => extraSignupFields)
    .flatMap(({ showInCustomerInfo, labelI18nKey }) => (showInCustomerInfo && labelI18nKey) || [])
