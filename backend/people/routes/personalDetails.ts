import type { MinimalUserDetails } from '@/types/booking'
import type { PersonalDetails } from '@/types/personalDetails'
import { Refusal, routes } from '../../server/routes'
import { signedIn } from '../signedIn'

export const personalDetailRoutes = routes()

personalDetailRoutes.get('/rest/v2/client/personalInfo', signedIn, (c) => {
  const { email, firstName, lastName, home, contact } = c.var.user
  return c.json<PersonalDetails>({ username: email, name: firstName, surname: lastName, ...home, ...contact })
})

personalDetailRoutes.get('/rest/client/personalInfoSimple', signedIn, (c) => {
  const { firstName, lastName, contact } = c.var.user
  return c.json<MinimalUserDetails>({ name: firstName, surname: lastName, ...contact })
})

personalDetailRoutes.post('/rest/client/personalInfoSimple', signedIn, async (c) => {
  const { name, surname, phoneCountryCode, phoneNumber } = await c.req.json<MinimalUserDetails>()
  if (!name || !surname) {
    throw new Refusal({ translationKey: 'customer.clientProfile.validations.general.minimalPersonalInfo' })
  }
  const contact = phoneNumber ? { phoneCountryCode, phoneNumber } : undefined
  Object.assign(c.var.user, { firstName: name, lastName: surname, contact })
  return c.json(true)
})
