/*
 * Remembers how far someone has come in the sign-up wizard, and turns their draft into a public
 * practice at the end. The speciality is checked before anything changes, so a refusal leaves both
 * person and draft intact.
 */
import { slugify } from '@/core/formats/text'
import { specialities } from '../catalogs/fields'
import { tellAdministrators } from '../people/messageSocket'
import { nameOf } from '../people/person'
import { findSpecialist } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import type { Owner } from './owner'

export const wizardRoutes = routes()

wizardRoutes.get('/rest/v2/specWizard/lastSavedTab', signedIn, (c) =>
  c.text((c.var.user.wizardStep ??= 'terms0')),
)

/** Ends the wizard: the draft becomes a practice that clients find. */
export function becomeSpecialist(state: State, { person, practice }: Owner): void {
  const speciality = specialities.find(({ code }) => code === practice.specialities[0])
  if (!speciality) throw new Refusal({ errorMessage: 'Choose a domain and a main speciality first' })

  const name = nameOf(person)
  const slug = slugify(name)
  // If "ana-pop" is taken, person 7 gets "ana-pop-7". The id also helps when the name yields no
  // slug at all.
  practice.pemixUrl = slug && !findSpecialist(state, 'pemixUrl', slug) ? slug : `${slug}-${person.id}`
  practice.profession = speciality.name.en
  if (practice.qualifications?.licenses.length) practice.licensedIn = practice.billing?.legalCountryID

  // From here on `ownerOf` returns the practice itself, so the draft and the wizard step are
  // cleared.
  Object.assign(person, { practice, draftPractice: undefined, wizardStep: undefined })
  Object.assign(person.roles, { isCustomer: false, isProvider: true })
  person.specialistSince = Date.now()
  Object.assign(person.details, { providerProfileStatus: 'ACTIVE', wizardStarted: false })

  tellAdministrators(state, { type: 'wizCompleted', data: { from: name } })
}
