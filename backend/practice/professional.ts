/*
 * Serves the tab with a specialist's domain, specialities, target groups, links and office. Saving
 * turns the form into the stored practice and `tabOf` turns it back, so a change to one direction
 * usually needs the same change in the other. The main speciality has no field of its own: it is
 * the first entry in the list.
 */
import type { ProfessionalTab } from '@/types/practice'
import { demographics, proficiencies, specialities, type Field } from '../catalogs/fields'
import { countryName } from '../catalogs/places'
import type { Office, Practice } from '../people/person'
import { signedIn } from '../people/signedIn'
import { noteWizardStep } from '../people/wizardSteps'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import { ownerOf } from './owner'

export const professionalRoutes = routes()

professionalRoutes.get('/rest/v2/specWizard/skills', signedIn, (c) => {
  const entry = ({ code, name }: Field) => ({ code, name: textFor(c)(name) })
  return c.json({
    specialities: specialities.map((speciality) => ({ ...entry(speciality), domainCode: speciality.domain })),
    demographics: demographics.map(entry),
    proficiencies: proficiencies.map(entry),
  })
})

professionalRoutes.get('/rest/v2/specWizard/professional', signedIn, (c) =>
  c.json(tabOf(ownerOf(c).practice)),
)

professionalRoutes.post('/rest/v2/specWizard/professional', signedIn, async (c) => {
  const { person, practice } = ownerOf(c)
  const tab = await c.req.json<ProfessionalTab>()
  // The main speciality must belong to the chosen domain, so a code from another domain is refused
  // like a missing one.
  const ofDomain = specialities.filter(({ domain }) => domain === tab.domainCode)
  const main = ofDomain.find(({ code }) => code === tab.mainSpeciality)
  if (!main) throw new Refusal({ translationKey: 'generic.alertCompleteAllMandatory' })

  const { facebookLink = '', linkedInLink = '', twitterLink = '' } = tab
  // All values are worked out before any is assigned, so a map marker that can't be parsed leaves
  // the practice unchanged. The main code goes first and is removed from the rest: main B with A,
  // B, C is stored as B, A, C.
  Object.assign(practice, {
    domain: main.domain,
    specialities: [main.code, ...known(tab.specialities, ofDomain).filter((code) => code !== main.code)],
    demographics: known(tab.demographics, demographics),
    proficiencies: known(tab.proficiencies, proficiencies),
    links: { facebookLink, linkedInLink, twitterLink },
    office: officeOf(tab),
  } satisfies Partial<Practice>)
  noteWizardStep(person, 'professional3')
  return c.json(true)
})

/**
 * Drops codes that aren't in the catalog instead of refusing the request. A missing list counts as
 * empty.
 */
const known = (codes: string[] = [], fields: Field[]) =>
  codes.filter((code) => fields.some((field) => field.code === code))

function tabOf(practice: Practice): ProfessionalTab {
  const [mainSpeciality, ...others] = practice.specialities
  // The form has the address in a field of its own; the rest of the office travels as one JSON
  // string, which `officeOf` parses again.
  const { address = '', ...marker } = practice.office ?? ({} as Partial<Office>)
  return {
    domainCode: practice.domain,
    mainSpeciality,
    specialities: others,
    demographics: practice.demographics ?? [],
    proficiencies: practice.proficiencies,
    medicalDomain: practice.domain === 'MEDICAL',
    licensedIn: countryName(practice.licensedIn ?? ''),
    ...practice.links,
    officeAddress: address,
    officeMapMarker: practice.office && JSON.stringify(marker),
    officeCity: marker.city ?? '',
    officeCountryCode: marker.countryCode ?? '',
  }
}

function officeOf({ officeAddress = '', officeMapMarker }: ProfessionalTab): Office | undefined {
  const { zoom, lat, lng, city, countryCode }: Partial<Office> = JSON.parse(officeMapMarker || '{}')
  const address = officeAddress.trim()
  // With neither an address nor a marker there is no office, so clearing both removes the stored
  // one.
  return address || lat ? { address, zoom, lat, lng, city, countryCode } : undefined
}
