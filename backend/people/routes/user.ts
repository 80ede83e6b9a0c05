/*
 * Serves the signed-in user's account data, changes small settings and handles the confirmation of
 * e-mail addresses. Two functions turn the stored account into the shapes that the app reads,
 * while the other routes use single fields of the account directly. Confirmation takes two
 * requests: one mails a link with the account's `uuid`, and the public one finds the account by it
 * and clears `isUnconfirmed`.
 */
import type { AuditEntry } from '@/types/audit'
import type { UserDetails } from '@/types/user'
import { languages } from '../../catalogs/languages'
import { send } from '../../local/outbox'
import { Refusal, routes } from '../../server/routes'
import { fromToday } from '../../server/time'
import { nameOf, photoOf, type Account } from '../person'
import { accountsIn } from '../records'
import { signedIn } from '../signedIn'

export const userRoutes = routes()

userRoutes.get('/rest/v2/user/details', signedIn, (c) => c.json(detailsOf(c.var.user)))

userRoutes.get('/rest/v2/specialist/myAudit', signedIn, (c) => c.json(historyOf(c.var.user)))

/**
 * The history of a specialist's profile: it was completed, then checked by the platform. For the demo specialists, both
 * happened a month ago.
 */
function historyOf(account: Account): AuditEntry[] {
  const { specialistSince = fromToday(-32, 9), details } = account
  const completed = {
    partnerName: nameOf(account),
    date: specialistSince,
    status: 'ACTIVE',
    comment: 'Profile completed',
  }
  const { providerProfileStatus: status, suspendedSpecialistComment: comment } = details
  // A profile with the status `ACTIVE` has one entry, one with another status has two, and one
  // without a status has none.
  if (status === completed.status) return [completed]
  // The second entry must not be dated before the first. For somebody who became a specialist
  // yesterday, that is later than 30 days ago, so both entries get yesterday's date.
  const date = Math.max(specialistSince, fromToday(-30, 9))
  return status ? [completed, { partnerName: 'Orvia', date, status, comment }] : []
}

function detailsOf(account: Account): UserDetails {
  const { id, uuid, title, firstName, roles, practice } = account
  // The order matters: stored details may replace the three fields above them, but the fields
  // below replace details of the same name. Somebody without a `practice` gets an empty
  // `profileURL` and `false` for the last two.
  return {
    id,
    uuid,
    firstName,
    ...account.details,
    fullName: title ? `${title} ${nameOf(account)}` : nameOf(account),
    userPhoto: photoOf(account),
    role: { isAdmin: roles.isAdmin },
    profileURL: practice?.pemixUrl ?? '',
    medicalDomain: practice?.domain === 'MEDICAL',
    licensedInRo: practice?.licensedIn === 'RO',
  }
}

userRoutes.post('/rest/v2/client/saveLanguage', signedIn, async (c) => {
  const code = (await c.req.text()).trim().toUpperCase()
  if (!languages.some((language) => language.code === code)) {
    throw new Refusal({ errorCode: -2434, errorMessage: `There is no language "${code}"` })
  }
  c.var.user.details.language = code
  return c.json(true)
})

userRoutes.put('/rest/v2/specWizard/dismissWizard', signedIn, (c) => {
  c.var.user.details.wizardStarted = false
  return c.json(true)
})

userRoutes.get('/rest/v2/client/notificationsDetails', signedIn, (c) => {
  const { details, email, notificationEmail } = c.var.user
  return c.json({
    corporate: details.stores.length > 0,
    notificationEmail,
    emailValidated: notificationEmail !== email,
  })
})

userRoutes.post('/rest/v2/client/notificationEmail', signedIn, async (c) => {
  c.var.user.notificationEmail = (await c.req.text()).trim()
  return c.json(true)
})

/** Replies with the user's e-mail address if the user hasn't confirmed it yet. */
userRoutes.get('/rest/v2/client/invalidEmail', signedIn, (c) => {
  const { isUnconfirmed, email } = c.var.user
  return c.json({ email: isUnconfirmed ? email : null })
})

userRoutes.get('/rest/v2/client/resendActivationEmail', signedIn, (c) => {
  const { email, firstName, uuid } = c.var.user
  send(c, {
    kind: 'mail',
    to: email,
    text: `Hello ${firstName}, please confirm that this is your address.`,
    link: `/rest/v2/public/confirmEmail/${uuid}`,
  })
  return c.json(true)
})

// This works without a session, because the link may be opened in another browser. An unknown
// `uuid` changes nothing and gets the same redirect.
userRoutes.get('/rest/v2/public/confirmEmail/:uuid', (c) => {
  const account = accountsIn(c).find(({ uuid }) => uuid === c.req.param('uuid'))
  if (account) account.isUnconfirmed = false
  return c.redirect('/')
})
