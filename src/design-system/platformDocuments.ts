/** The documents that everybody accepts with an account or a booking, as properties of `DocumentLink`. */
export const platformDocuments = [
  { label: 'public.login.termsAndConditions2', address: 'customer.clientProfile.termsConditionsLink' },
  { label: 'customer.clientProfile.privacy', address: 'customer.clientProfile.privacyLink' },
  { label: 'customer.clientProfile.cookies', address: 'customer.clientProfile.cookiesLink' },
]
