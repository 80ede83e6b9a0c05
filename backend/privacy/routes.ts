/*
 * Serves the download of one's own data under two paths, and deletes the account of whoever is
 * signed in.
 */
import { fileReply } from '../files/replies'
import { mail } from '../people/mail'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { erase } from './erase'
import { exportOf } from './export'

export const privacyRoutes = routes()

for (const path of ['/rest/client/downloadProfile', '/rest/v2/specialist/profile/downloadProfile']) {
  privacyRoutes.get(path, signedIn, (c) => {
    const text = JSON.stringify(exportOf(c, c.var.user), null, 2)
    return fileReply(new File([text], 'profile.json', { type: 'application/json' }))
  })
}

privacyRoutes.delete('/rest/v2/account', signedIn, (c) => {
  const { user, token } = c.var
  // Comes before erase, so the greeting reads the first name while the record is still untouched.
  mail(c, user, `Hello ${user.firstName}, your account has been deleted.`)
  erase(c, user)
  user.lastSession = token
  return c.json(true)
})
