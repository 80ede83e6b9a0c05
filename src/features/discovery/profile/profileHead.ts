/*
 * Builds the head data of a specialist's page: translated description, title, image and a
 * schema.org record. Nearly everything comes from the profile model, and the details only supply
 * the `providerUrl` for the page's address. `profileHead` joins the name once and passes it to
 * `person`, so the title and the record agree.
 */
import { config } from '@/core/config'
import { isWebAddress } from '@/core/requests/addresses'
import { settings } from '@/core/settings'
import { getI18n } from '@/core/sharedInstances'
import type { SchemaRecord } from '@/types/pageHead'
import type { SpecialistDetails } from '@/types/specialistDetails'
import type { SpecialistProfile } from '@/types/specialistProfile'

/** The title, description and structured data of a specialist's page, as `pageMeta/setMeta` takes them. */
export function profileHead(model: SpecialistProfile, details: SpecialistDetails) {
  const { fName, lName, profession, specialization, mainSpeciality, photoSrc } = model.profile
  const name = `${fName} ${lName}`
  // Without a photo the image is undefined, not an address that ends in "undefined".
  return {
    metaDescription: getI18n().t('pageMetaDesc.specialistProfile', {
      name,
      profession,
      specialization,
      mainSpeciality,
    }),
    pageTitle: `${name},${profession ?? ''} ${specialization ?? ''}`,
    metaTags: [
      { type: 'pageImage', content: photoSrc ? `${config.WEBSITE_BASE_PATH}/rest${photoSrc}` : undefined },
    ],
    schemaJson: person(name, model, details),
  }
}

/** Structured data contains the addresses of the live website, even in a test environment. */
const { app, website } = settings.addresses.production

function person(name: string, model: SpecialistProfile, { providerUrl }: SpecialistDetails): SchemaRecord {
  const { profile, educations, memberships } = model
  const { linkedInLink, facebookLink, twitterLink, photoSrc, langs, specs } = profile
  // Values that are undefined disappear when the record becomes JSON, and missing lists turn into
  // empty ones or empty text. An education without a `comment` is named by its `denumire` alone,
  // with no trailing dash. Of the memberships, only the first is named.
  return {
    '@context': 'http://schema.org',
    '@type': 'Person',
    name,
    jobTitle: profile.specialization,
    worksFor: {
      '@type': 'Organization',
      name: 'Orvia',
      sameAs: Object.values(settings.socialPages).filter(isWebAddress),
      logo: { '@type': 'ImageObject', url: settings.publisherLogo },
    },
    alumniOf: (educations ?? []).map(({ denumire, comment }) => ({
      '@type': 'EducationalOrganization',
      name: [denumire, comment].filter(Boolean).join(' - '),
    })),
    description: profile.description,
    image: photoSrc ? `${app}/rest${photoSrc}` : undefined,
    url: `${website}/${getI18n().locale.value}/a/${providerUrl}`,
    memberOf: memberships?.[0]?.denumire ?? [],
    sameAs: [linkedInLink, facebookLink, twitterLink].filter(Boolean),
    knowsLanguage: (langs ?? []).join(', '),
    knowsAbout: (specs ?? []).join(', '),
  }
}
