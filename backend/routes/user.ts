/*
 * Serves the signed-in user's own data, such as details, language and mail addresses, along with a
 * few public routes for portraits, languages and confirming an address. Confirmation takes two
 * steps: resendActivationEmail mails a link that carries the account's uuid, and confirmEmail
 * finds the account by it and clears isUnconfirmed, the flag that invalidEmail reads.
 */
import { send } from '../outbox'
import { portrait } from '../portrait'
import { Refusal, routes, signedIn } from '../routes'
import { languages, spokenLanguages } from '../seed/languages'

export const userRoutes = routes()

userRoutes.get('/rest/v2/user/details', signedIn, (c) => c.json(c.var.user.details))

// No file is read. The name only serves to find the account whose userPhoto is "/photos/" plus
// that name, and the picture is drawn from its look. An account without a look gives a 404, like
// an unknown name.
userRoutes.get('/rest/photos/:file', (c) => {
  const account = c.var.state.accounts.find(
    ({ details }) => details.userPhoto === `/photos/${c.req.param('file')}`,
  )
  if (!account?.look) return c.notFound()
  return c.body(portrait(account.look), 200, { 'Content-Type': 'image/svg+xml' })
})

/** The app's languages; for a match, named by `lang`, those that specialists speak. */
userRoutes.get('/rest/v2/public/languages', (c) => c.json(c.req.query('lang') ? spokenLanguages : languages))

userRoutes.post('/rest/v2/client/saveLanguage', signedIn, async (c) => {
  // The body is plain text, not JSON: " ro" becomes "RO". It must be one of the app's own
  // languages; a language that only specialists speak is refused, and the old one stays.
  const code = (await c.req.text()).trim().toUpperCase()
  if (!languages.some((language) => language.code === code)) {
    throw new Refusal({ errorCode: -2434, errorMessage: `There is no language "${code}"` })
  }
  c.var.user.details.language = code
  return c.json(true)
})

// Nothing about validation is stored for this address: emailValidated only tells whether it
// differs from the account's own. Saving the account's own address through the next route
// therefore turns it to false.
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

/** The address, while it is unconfirmed. */
userRoutes.get('/rest/v2/client/invalidEmail', signedIn, (c) => {
  const { isUnconfirmed, email } = c.var.user
  return c.json({ email: isUnconfirmed ? email : null })
})

// Each call sends another mail, even though it is a GET, and whether or not the address is already
// confirmed.
userRoutes.get('/rest/v2/client/resendActivationEmail', signedIn, (c) => {
  const { email, details } = c.var.user
  send(c.var.state, {
    kind: 'mail',
    to: email,
    text: `Hello ${details.firstName}, please confirm that this is your address.`,
    link: `/rest/v2/public/confirmEmail/${details.uuid}`,
  })
  return c.json(true)
})

// There is no signedIn here, so the link also works in a browser without a session. An unknown
// uuid changes nothing and still leads to the start page, and opening the link twice does no harm.
userRoutes.get('/rest/v2/public/confirmEmail/:uuid', (c) => {
  const account = c.var.state.accounts.find(({ details }) => details.uuid === c.req.param('uuid'))
  if (account) account.isUnconfirmed = false
  return c.redirect('/')
})
