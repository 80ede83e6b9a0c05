import { isWebAddress } from '@/core/requests/addresses'
import type { ProfessionalTab } from '@/types/practice'

export const networks = [
  {
    field: 'facebookLink',
    domain: 'facebook.com',
    label: 'customer.clientProfile.facebookProfileURL',
    fault: 'generic.facebookInvalid',
  },
  {
    field: 'linkedInLink',
    domain: 'linkedin.com',
    label: 'customer.clientProfile.linkedInProfileURL',
    fault: 'generic.linkedInInvalid',
  },
  {
    field: 'twitterLink',
    domain: 'twitter.com',
    label: 'customer.clientProfile.twitterProfileURL',
    fault: 'generic.twitterInvalid',
  },
] as const

/**
 * Whether a link leads to a social network. Clients see the link as that network's icon, so it must open the network's
 * own domain, not just contain its name.
 */
const leadsTo = (link: string, domain: string) =>
  isWebAddress(link) && link.includes(domain) && `.${new URL(link).hostname}`.endsWith(`.${domain}`)

export const linkRule = (domain: string) => (link?: string) => !link || leadsTo(link, domain)

/** Returns the translation key of the reason why the record can't be saved, if there is one. */
export function faultOf(record: ProfessionalTab): string | undefined {
  const network = networks.find(({ field, domain }) => !linkRule(domain)(record[field]))
  if (network) return network.fault
  if (!record.domainCode || !record.mainSpeciality) return 'generic.alertCompleteAllMandatory'
}
