import { config } from '@/core/config'
import { apiQuery } from '@/core/requests/apiPath'
import { sendApiRequest } from '@/core/requests/request'
import type { SelectOption } from '@/types/catalogOption'

/** What a visitor writes to the team, in the order in which it is sent. */
export interface ContactMessage {
  fullName: string
  company: string
  email: string
  phoneNumber: string
  /** ISO code. */
  country: string
  natureOfInterest: string
  newsAgreement: boolean
  processDataAgreement: boolean
  /** The page with the form. */
  contactSentFrom: string
  message: string
}

export type ContactFields = Omit<ContactMessage, 'contactSentFrom'>

const modulePath = config.MODULE_PATHS.PEMIX_PUBLIC_V2

export async function getNaturesOfInterest(locale: string): Promise<SelectOption[]> {
  const natures = await sendApiRequest<{ name: string; code: string }[]>({
    type: 'GET',
    modulePath,
    path: `/naturesOfInterest${apiQuery({ lang: locale.toUpperCase() })}`,
    // The field says so itself.
    suppressNotifyErrors: true,
  })
  return natures.map(({ name, code }) => ({ label: name, value: code }))
}

export const sendContactMessage = (message: ContactMessage) =>
  sendApiRequest({ modulePath, path: '/contact', data: message })
