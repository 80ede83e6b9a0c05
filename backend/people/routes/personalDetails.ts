/*
 * Serves and stores what people enter about themselves, in a full form and a short one. The full
 * form goes through `personOfRequest`, so an administrator can open or save a specialist's record,
 * while the short one concerns only the caller. Both save routes check the required fields first
 * and then let `checkedPhone` decide about the number.
 */
import type { MinimalUserDetails } from '@/types/booking'
import type { PersonalDetails } from '@/types/personalDetails'
import { Refusal, routes } from '../../server/routes'
import { photoOf } from '../person'
import { personOfRequest } from '../personOfRequest'
import { signedIn } from '../signedIn'
import { noteWizardStep } from '../wizardSteps'
import { checkedPhone } from './phone'

export const personalDetailRoutes = routes()

personalDetailRoutes.get('/rest/v2/client/personalInfo', signedIn, (c) => {
  const person = personOfRequest(c)
  const { email, firstName, lastName, home, contact, personal, timezone } = person
  // A group that is undefined spreads to nothing. `birthDate` has to come after `...personal`,
  // because it replaces the stored number with text.
  return c.json<PersonalDetails>({
    username: email,
    name: firstName,
    surname: lastName,
    timezone,
    photoPath: photoOf(person),
    ...home,
    ...contact,
    ...personal,
    birthDate: personal?.birthDate?.toString(),
  })
})

personalDetailRoutes.post('/rest/v2/client/saveTabPersonal', signedIn, async (c) => {
  const sent = await c.req.json<PersonalDetails>()
  const { name, surname, timezone } = sent
  if (!name || !surname || !isTimeZone(timezone))
    throw new Refusal({ translationKey: 'generic.alertCompleteAllMandatory' })

  const { countryId, state, city, address, zipCode, ssn, genderId, birthDate, studiesId } = sent
  // `checkedPhone` runs while this object is being built, so a refusal leaves the record
  // unchanged. The groups are replaced whole, and a field that the form leaves out is lost.
  Object.assign(personOfRequest(c), {
    firstName: name,
    lastName: surname,
    timezone,
    home: { countryId, state, city, address, zipCode },
    contact: checkedPhone(c, c.var.user, sent),
    personal: { ssn, genderId, birthDate: Number(birthDate), studiesId },
  })
  noteWizardStep(c.var.user, 'personal1')
  return c.json(true)
})

/**
 * `Intl.DateTimeFormat` throws for an unknown zone. Empty values are ruled out first, because an
 * undefined zone would mean the system's own and pass.
 */
export function isTimeZone(timeZone?: string | null): timeZone is string {
  try {
    return !!timeZone && !!new Intl.DateTimeFormat('en', { timeZone })
  } catch {
    return false
  }
}

personalDetailRoutes.get('/rest/v2/specWizard/profile', signedIn, (c) =>
  c.json({ providerUrl: personOfRequest(c).practice?.pemixUrl }),
)

personalDetailRoutes.get('/rest/client/personalInfoSimple', signedIn, (c) => {
  const { firstName, lastName, contact } = c.var.user
  return c.json<MinimalUserDetails>({ name: firstName, surname: lastName, ...contact })
})

personalDetailRoutes.post('/rest/client/personalInfoSimple', signedIn, async (c) => {
  const sent = await c.req.json<MinimalUserDetails>()
  const { name, surname } = sent
  if (!name || !surname) {
    throw new Refusal({ translationKey: 'customer.clientProfile.validations.general.minimalPersonalInfo' })
  }
  const contact = checkedPhone(c, c.var.user, sent)
  // `contact` is undefined if the number was removed. `Object.assign` copies that too, which
  // clears the stored number.
  Object.assign(c.var.user, { firstName: name, lastName: surname, contact })
  return c.json(true)
})
