import { isWebAddress } from '@/core/requests/addresses'
import { get, post } from '@/core/requests/services'
import type { SocialHabits, SocialLinks } from '@/types/clientProfile'

export const habitFields = [
  { field: 'smoker', catalog: 'smokerId', dataTst: 'USER_SOCIAL_SMOKER' },
  { field: 'alcohol', catalog: 'alcoholId', dataTst: 'USER_SOCIAL_ALCOHOL' },
  { field: 'relationship', catalog: 'relationshipId', dataTst: 'USER_SOCIAL_RELATIONSHIP' },
] as const

/** The fields for links to the client's social media profiles, in the order in which they are checked. */
export const linkFields = [
  {
    field: 'facebookLink',
    label: 'customer.clientProfile.facebookProfileURL',
    invalid: 'social.facebookUrlInvalid',
    dataTst: 'USER_SOCIAL_FB_URL',
  },
  {
    field: 'linkedInLink',
    label: 'customer.clientProfile.linkedInProfileURL',
    invalid: 'social.linkedinUrlInvalid',
    dataTst: 'USER_SOCIAL_LN_URL',
  },
  {
    field: 'twitterLink',
    label: 'customer.clientProfile.twitterProfileURL',
    invalid: 'social.twitterUrlInvalid',
    dataTst: 'USER_SOCIAL_TW_URL',
  },
] as const

/** Returns the translation key of an error if a link isn't a web address. Empty links are allowed. */
export const linkFault = (links: SocialLinks) =>
  linkFields.find(({ field }) => links[field] && !isWebAddress(links[field]))?.invalid

export interface SocialRecords {
  habits: SocialHabits
  links: SocialLinks
}

export async function getSocialRecords(): Promise<SocialRecords> {
  const links = await get<SocialLinks>('PEMIX_V2', '/client/loadSocialTab')
  const habits = await get<SocialHabits>('MEDICAL_SERVICE', '/social')
  // The replies may be empty if nothing was saved yet.
  return { habits: habits || {}, links: links || {} }
}

export async function saveSocialRecords({ habits, links }: SocialRecords): Promise<void> {
  await post('MEDICAL_SERVICE', '/social', habits)
  await post('PEMIX_V2', '/client/saveTabSocial', links)
}
