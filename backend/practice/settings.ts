import { isValidEmail } from '@/core/formats/email'
import type { SettingsTab } from '@/types/practice'
import { languages } from '../catalogs/languages'
import { firstMeetingDiscounts } from '../catalogs/prices'
import type { Practice } from '../people/person'
import { signedIn } from '../people/signedIn'
import { noteWizardStep } from '../people/wizardSteps'
import { routes } from '../server/routes'
import { ownerOf, type Owner } from './owner'
import { badInput, checkDuration, checkPrice } from './prices'

export const settingsRoutes = routes()

/** The platform's fees in percent: for a client's first session with a specialist, and for all later sessions. */
const fees = { firstMeetingProviderPercent: 30, pemixPercent: 15 }

const premiumOnly = [
  'paymentInterval',
  'rescheduleBuffer',
  'longBeforeStartSMS',
  'mediumBeforeStartSMS',
  'shortBeforeStartSMS',
  'shortestBeforeStartSMS',
]

settingsRoutes.get('/rest/v2/specWizard/settings', signedIn, (c) => {
  const { person, practice } = ownerOf(c)
  const { details, notificationEmail } = person
  const { price, currency, appTitle, appDuration, freeMeets } = practice
  return c.json<SettingsTab>({
    ...fees,
    ...practice.preferences,
    price,
    currency,
    appTitle,
    appDuration,
    freeMeets,
    notificationEmail,
    offersCorporateDiscount: practice.benefits.includes('COMPANY_SESSIONS'),
    preferredAppointmentType: practice.place,
    language: details.language,
    proactiveSearchMessage: practice.greeting,
  })
})

settingsRoutes.post('/rest/v2/specWizard/:role{cust|prov}/settings', signedIn, async (c) => {
  const { person, practice } = ownerOf(c)
  const sent = await c.req.json<Required<SettingsTab>>()
  // In the wizard, the currency may be left empty. It then stays as it was.
  sent.currency ||= practice.currency
  check(practice, sent)

  setDefaults({ person, practice }, sent)
  setPreferences(practice, sent, person.details.premium || c.var.user.roles.isAdmin)
  offerBenefit(practice, 'COMPANY_SESSIONS', sent.offersCorporateDiscount)
  offerBenefit(practice, 'FIRST_SESSION', Number(sent.firstMeetingDiscount) > 0)
  practice.appTitle = sent.appTitle.trim()
  practice.greeting = sent.proactiveSearchMessage?.trim() || undefined
  person.details.language = sent.language
  person.notificationEmail = sent.notificationEmail?.trim() || person.email
  noteWizardStep(person, 'settings8')
  return c.json(true)
})

function check(practice: Practice, sent: Required<SettingsTab>): void {
  checkDuration(sent.appDuration)
  checkPrice(practice, sent.price, sent.currency)
  if (!sent.appTitle?.trim()) throw badInput('A session needs a title')
  if (!languages.some(({ code }) => code === sent.language)) throw badInput('There is no such language')
  if (!firstMeetingDiscounts.includes(Number(sent.firstMeetingDiscount))) {
    throw badInput('There is no such discount')
  }
  const address = sent.notificationEmail?.trim()
  if (address && !isValidEmail(address)) throw badInput(`"${address}" is no e-mail address`)
}

/**
 * Stores the default price, type and length of a session. Weekly hours that had the old defaults get the new ones.
 * Otherwise the specialist's card in the search would show a price that no free slot has.
 */
function setDefaults({ person, practice }: Owner, sent: Required<SettingsTab>): void {
  const { price, currency, preferredAppointmentType: place, appDuration } = sent
  const { week } = practice
  const isDraft = !person.practice
  for (const range of week.weekdays.flatMap((weekday) => weekday.range)) {
    if (isDraft || (range.price === practice.price && range.currency === practice.currency)) {
      Object.assign(range, { price, currency })
    }
  }
  if (week.meetingType === practice.place) week.meetingType = place
  if (week.meetingDuration === practice.appDuration) week.meetingDuration = appDuration
  Object.assign(practice, { price, currency, place, appDuration })
}

function setPreferences({ preferences }: Practice, sent: SettingsTab, hasPremium: boolean): void {
  const mayChange = (name: string) => name in preferences && (hasPremium || !premiumOnly.includes(name))
  Object.assign(preferences, Object.fromEntries(Object.entries(sent).filter(([name]) => mayChange(name))))
}

/** Adds or removes a benefit that a specialist offers to clients, such as a discount on the first session. */
function offerBenefit(practice: Practice, code: string, isOffered: boolean): void {
  practice.benefits = [...practice.benefits.filter((other) => other !== code), ...(isOffered ? [code] : [])]
}
