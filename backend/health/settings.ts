/*
 * Puts together a person's settings and saves changes to them. Two-factor authentication, the
 * language and the e-mail address for notifications are stored in `Person`, and the rest in the
 * health record. `settingsOf` joins both with the usual values when reading, and the route for
 * saving splits them up again.
 */
import { isValidEmail } from '@/core/formats/email'
import type { ClientSettings } from '@/types/clientProfile'
import { languages } from '../catalogs/languages'
import type { Person } from '../people/person'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { healthOf } from './records'

export const settingsRoutes = routes()

/**
 * These values apply wherever the client hasn't saved a choice, so a record with empty settings is
 * complete.
 */
const usualSettings: ClientSettings = {
  infoNewMessage: true,
  sendUsefulInformation: false,
  longBeforeStartEmail: true,
  longBeforeStartSMS: false,
  mediumBeforeStartEmail: false,
  mediumBeforeStartSMS: false,
  shortBeforeStartEmail: false,
  shortBeforeStartSMS: false,
  shortestBeforeStartEmail: false,
  shortestBeforeStartSMS: false,
  beforeNoRefundEmail: true,
  beforeNoRefundSMS: false,
  onPrivateMessageEmail: true,
  onBookingEmail: true,
  onBookingSMS: false,
  onPrivateAppEmail: true,
  onPrivateAppSMS: false,
}

/**
 * Later lines win: a saved `shortBeforeStartSMS: true` replaces the usual false, and the values
 * from `Person` replace anything saved under the same names.
 */
export const settingsOf = (state: State, person: Person): ClientSettings => ({
  ...usualSettings,
  ...healthOf(state, person.id).settings,
  twoFactorAuthentication: !!person.joinsWithCode,
  languageId: person.details.language,
  notificationEmail: person.notificationEmail,
})

settingsRoutes.get('/rest/v2/client/loadSettingsTab', signedIn, (c) => c.json(settingsOf(c, c.var.user)))

settingsRoutes.get('/rest/v2/client/showMessageNotification', signedIn, (c) =>
  c.json(!!settingsOf(c, c.var.user).infoNewMessage),
)

settingsRoutes.post('/rest/v2/client/saveTabSettings', signedIn, async (c) => {
  const { user } = c.var
  const sent = await c.req.json<ClientSettings>()
  // The three values that belong to `Person` are taken out here, so that `settings` doesn't hold a
  // second copy.
  const { twoFactorAuthentication, languageId, notificationEmail = '', ...settings } = sent
  const language = languages.find(({ code }) => code === languageId)
  // All checks come before the first change, so a refused request leaves both `Person` and the
  // health record as they were.
  if (!language || !isValidEmail(notificationEmail)) {
    throw new Refusal({ errorCode: -2434, translationKey: 'generic.alertCompleteAllMandatory' })
  }
  // Without a phone number, the user couldn't receive the code, and so couldn't join any session.
  if (twoFactorAuthentication && !user.contact?.phoneNumber) {
    throw new Refusal({ errorMessage: 'Add a phone number to your personal information first' })
  }

  Object.assign(user, { joinsWithCode: !!twoFactorAuthentication, notificationEmail })
  user.details.language = language.code
  // Replaces the saved settings instead of merging them. A setting that is left out of the request
  // goes back to its usual value.
  healthOf(c, user.id).settings = settings
  return c.json(true)
})
