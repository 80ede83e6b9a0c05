import { fileReply } from '../files/replies'
import { documentsOwnedBy, removeDocument } from '../health/documents'
import { healthRecordsIn } from '../health/records'
import { mail } from '../people/mail'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { savedCardsIn } from '../wallet/records'
import { exportOf } from './export'

export const privacyRoutes = routes()

for (const path of ['/rest/client/downloadProfile', '/rest/v2/specialist/profile/downloadProfile']) {
  privacyRoutes.get(path, signedIn, (c) => {
    const text = JSON.stringify(exportOf(c, c.var.user), null, 2)
    return fileReply(new File([text], 'profile.json', { type: 'application/json' }))
  })
}

const erased = [
  'password',
  'resetToken',
  'personal',
  'contact',
  'photo',
  'uploadedPhoto',
  'signature',
] as const

/** What is the person's alone goes. Appointments, messages and invoices are somebody else's too, and stay. */
privacyRoutes.delete('/rest/v2/account', signedIn, (c) => {
  const { user, token } = c.var
  Object.assign(user, { status: 'deleted', lastSession: token })
  for (const field of erased) delete user[field]

  healthRecordsIn(c).delete(user.id)
  savedCardsIn(c).delete(user.id)
  for (const document of documentsOwnedBy(c, user.id)) removeDocument(c, document)

  mail(c, user, `Hello ${user.firstName}, your account has been deleted.`)
  return c.json(true)
})
