import { apiQuery } from '@/core/requests/apiPath'
import { get, post } from '@/core/requests/services'
import type { SelectOption } from '@/types/catalogOption'

/** The message that a visitor sends with the contact form. */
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
  /** The name of the page that contains the form. */
  contactSentFrom: string
  message: string
}

export type ContactFields = Omit<ContactMessage, 'contactSentFrom'>

export async function getNaturesOfInterest(locale: string): Promise<SelectOption[]> {
  const natures = await get<{ name: string; code: string }[]>(
    'PEMIX_PUBLIC_V2',
    `/naturesOfInterest${apiQuery({ lang: locale.toUpperCase() })}`,
    // If this request fails, the contact form says so itself, so no notice is needed.
    { suppressNotifyErrors: true },
  )
  return natures.map(({ name, code }) => ({ label: name, value: code }))
}

export const sendContactMessage = (message: ContactMessage) => post('PEMIX_PUBLIC_V2', '/contact', message)
