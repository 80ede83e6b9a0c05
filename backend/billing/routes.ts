/*
 * Loads and saves the signed-in client's billing details and the person named on medical
 * documents. Both are kept by the client's id in the maps from the records module, where
 * billingLinesOf reads the billing details too.
 */
import type { BillingRecords, PersonBillingDetails } from '@/types/billing'
import type { Beneficiary } from '@/types/booking'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { beneficiariesIn, billingIn } from './records'

export const billingRoutes = routes()

// Both tabs work alike and differ only in the record they read and the method they stand for.
for (const [tab, record, method] of [
  ['Person', 'person', 'PRSN'],
  ['Legal', 'legal', 'LGL'],
] as const) {
  billingRoutes.get(`/rest/v2/client/loadBillingInfo${tab}Tab`, signedIn, (c) => {
    const billing = billingIn(c).get(c.var.user.id)
    // The flag comes after the spread, so it replaces any stored one. With nothing saved, it is
    // false on both tabs.
    return c.json({ ...billing?.[record], isPreferredBillingMethod: billing?.method === method })
  })
}

billingRoutes.get('/rest/v2/client/similarPersonDetails', signedIn, (c) => {
  const { firstName, lastName, home, contact } = c.var.user
  const verifiedPhoneNumber = !!contact?.phoneNumber
  return c.json<PersonBillingDetails>({
    name: firstName,
    surename: lastName,
    ...home,
    ...contact,
    verifiedPhoneNumber,
  })
})

/** If `person` or `legal` is null, the stored details stay as they are. */
billingRoutes.post('/rest/v2/client/saveTabBillingInfo', signedIn, async (c) => {
  const { person, legal } = await c.req.json<BillingRecords>()
  const method = legal?.isPreferredBillingMethod ? 'LGL' : 'PRSN'
  // Only the record of the chosen method needs an address. The method is the person's unless the
  // legal record is marked as preferred.
  if (!(method === 'LGL' ? legal : person)?.address) {
    throw new Refusal({ translationKey: 'customer.clientProfile.validations.general.personalTab' })
  }
  const before = billingIn(c).get(c.var.user.id)
  // Saving one tab sends null for the other, whose earlier details are carried over here.
  billingIn(c).set(c.var.user.id, { method, person: person ?? before?.person, legal: legal ?? before?.legal })
  return c.json(true)
})

billingRoutes.get('/rest/client/beneficiary', signedIn, (c) =>
  c.json(beneficiariesIn(c).get(c.var.user.id) ?? {}),
)

billingRoutes.post('/rest/client/beneficiary', signedIn, async (c) => {
  const { firstName, lastName, ssn } = await c.req.json<Beneficiary>()
  if (!ssn) throw new Refusal({ translationKey: 'customer.clientProfile.validations.general.ssnInfo' })
  // Only these three fields are stored, whatever else the request holds.
  beneficiariesIn(c).set(c.var.user.id, { firstName, lastName, ssn })
  return c.json(true)
})
