const texts = 'customer.clientProfile'

/**
 * The legal documents that users accept. `title`, `description` and `address` (the URL) are translation keys. `field`
 * is the back end's name for the document.
 */
export const documents = [
  {
    field: 'acceptedTerms',
    icon: 'fi-rr-file-signature',
    title: `${texts}.termsConditions`,
    description: `${texts}.termsConditionsDesc`,
    address: `${texts}.termsConditionsLink`,
  },
  {
    field: 'acceptedConfidentialityPolicy',
    icon: 'fi-rr-shield-check',
    title: `${texts}.privacy`,
    description: `${texts}.privacyDesc`,
    address: `${texts}.privacyLink`,
  },
  {
    field: 'acceptedCookiesPolicy',
    icon: 'fi-rr-cookie',
    title: `${texts}.cookies`,
    description: `${texts}.cookiesDesc`,
    address: `${texts}.cookiesLink`,
  },
] as const

export type LegalDocument = (typeof documents)[number]
