/*
 * Gives the appointment editor what it needs before anything can be saved: limits and defaults
 * from the specialist's practice, the clients to choose from, and a way to add a client by hand.
 * The lists come from `clientsOf`, the same source that `findClient` uses when an appointment is
 * saved, so a client offered here is also accepted there. Adding a client creates an account
 * without a password, notes it in the practice and mails a link to set one.
 */
import { isValidEmail } from '@/core/formats/email'
import type { AppointmentClient, InstantSessionData, Partner } from '@/types/client'
import type { SessionTypeCode } from '@/types/slot'
import type { ProfileSettings } from '@/types/user'
import { currencyOption, minPrices } from '../../catalogs/prices'
import { nameOf, type Person } from '../../people/person'
import { addAccount, asSpecialist, peopleIn } from '../../people/records'
import { mailResetLink } from '../../people/routes/account'
import { signedIn } from '../../people/signedIn'
import { textFor, type LocaleText } from '../../server/localeText'
import { Refusal, routes } from '../../server/routes'
import { clientsOf } from './rules'

/**
 * The save route compares these codes in lower case with the requested type, so a type added here
 * becomes valid there, too.
 */
export const sessionTypes: { code: SessionTypeCode; name: LocaleText }[] = [
  { code: 'Online', name: { en: 'Online', ro: 'Online' } },
  { code: 'Offline', name: { en: 'At the office', ro: 'La cabinet' } },
  { code: 'Both', name: { en: 'Online or at the office', ro: 'Online sau la cabinet' } },
]

/**
 * Reduces a client to what a selection list needs, so that contact details and the rest of the
 * account stay out of the reply.
 */
const asPartner = (client: Person): Partner => ({ id: client.id, uuid: client.uuid, name: nameOf(client) })

/** The settings and clients that the app needs when a specialist creates an appointment. */
export const settingsRoutes = routes()

settingsRoutes.get('/rest/v2/provider/settings/settingsWithoutClients', signedIn, (c) => {
  const { practice, details } = asSpecialist(c.var.user)
  const { profileID, appTitle, appDuration, currency, freeMeets } = practice
  const text = textFor(c)
  // The longest duration is 240 for premium specialists and 120 for others. `minPrice` belongs to
  // the default currency and is absent if the catalog has no minimum for it.
  return c.json<ProfileSettings>({
    profileID,
    appTitle,
    appDuration,
    currency,
    freeMeets,
    appMinDuration: 15,
    appMaxDuration: details.premium ? 240 : 120,
    isPremium: details.premium,
    defaultPrice: practice.price,
    minPrice: minPrices[currency],
    currencies: practice.currencies.map(currencyOption),
    sessionType: practice.place,
    sessionTypes: sessionTypes.map(({ code, name }) => ({ code, name: text(name) })),
    canSetOfflineMeeting: !!practice.office,
  })
})

// Reads `practice` directly, so somebody who isn't a specialist gets false and not a refusal.
settingsRoutes.get('/rest/v2/specialist/canOneToMany', signedIn, (c) => c.json(!!c.var.user.practice))

settingsRoutes.get('/rest/v2/specialist/clients/simple', signedIn, (c) =>
  c.json(clientsOf(c, asSpecialist(c.var.user)).map(asPartner)),
)

settingsRoutes.get('/rest/v2/appointment/info/getInstantSessionData', signedIn, (c) => {
  const specialist = asSpecialist(c.var.user)
  const clients = clientsOf(c, specialist).map(asPartner)
  return c.json<InstantSessionData>({ clients, appDuration: specialist.practice.appDuration })
})

settingsRoutes.post('/rest/v2/account/createAppointmentClient', signedIn, async (c) => {
  const specialist = asSpecialist(c.var.user)
  const { practice, timezone, details } = specialist
  const { fname, lname, phoneCountry, phoneNumber, ...sent } = await c.req.json<AppointmentClient>()
  const email = sent.email.toLowerCase()
  if (!isValidEmail(email)) throw new Refusal({ translationKey: 'public.login.invalidEmail' })
  if (peopleIn(c).some((person) => person.email === email)) {
    throw new Refusal({ translationKey: 'generic.userAlreadyExists' })
  }

  // Language and time zone are taken over from the specialist, because the request says nothing
  // about them. If both names are blank, the address serves as the name.
  const client = addAccount(c, {
    case: 'added client',
    name: `${fname} ${lname}`.trim() || email,
    email,
    password: undefined,
    timezone,
    terms: { acceptedTerms: false, shouldValidatePhone: false },
    details: { language: details.language, onboarding: { client: false, specialist: false } },
    contact: { phoneCountryCode: phoneCountry, phoneNumber },
  })
  // The new client has neither appointments nor messages yet. Without this entry `clientsOf`
  // wouldn't find the account, and the specialist couldn't reserve an offer for it.
  practice.addedClients = [...(practice.addedClients ?? []), client.id]
  mailResetLink(c, client, `${nameOf(specialist)} has added you as a client. Set your password here.`)
  return c.json(asPartner(client))
})
