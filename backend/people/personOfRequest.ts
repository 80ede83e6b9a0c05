import { Refusal, type Call } from '../server/routes'
import type { Person } from './person'
import { findSpecialist } from './records'

/** Finds the person whom a request is about: the caller or, for administrators, the specialist named in the URL. */
export function personOfRequest(c: Call & { var: { user: Person } }, idParameter = 'specialistID'): Person {
  const id = c.req.query(idParameter)
  if (!id) return c.var.user

  if (!c.var.user.roles.isAdmin) throw new Refusal({ errorMessage: 'Only an administrator can do this' }, 403)
  const specialist = findSpecialist(c, 'id', id)
  if (!specialist) throw new Refusal({ errorMessage: 'There is no such specialist' })
  return specialist
}
