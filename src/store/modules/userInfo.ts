/*
 * Keeps what the app knows about the current user, and loads and saves it through the back end.
 * Actions send requests and commit the replies to the state, which the getters expose. The main
 * path is `getUserInfo`: `fromDetails` spreads one reply over many fields, then the language and
 * the roles follow. Promise caches let simultaneous callers share a request, and some actions
 * answer from the state first. `updateUserLang` also reaches outside the module, to the locale and
 * to lists held in translated form.
 */
import { apiPath } from '@/core/requests/apiPath'
import { userImageUrl } from '@/core/catalogs'
import { clockText } from '@/core/formats/dates'
import { setMonitoringUser } from '@/core/monitoring/errorMonitoring'
import { getI18n, getStore } from '@/core/sharedInstances'
import { getSessionStorage } from '@/core/storage'
import { setI18nLanguage } from '@/i18n'
import type { Language } from '@/types/domain'
import type { ProactiveSearchProgress } from '@/types/helpRequest'
import type { PersonalDetails } from '@/types/personalDetails'
import type {
  FreeMeeting,
  NextAppointments,
  ProfileSettings,
  UserDetails,
  UserRoles,
  UserStore,
} from '@/types/user'
import { clearTranslatedLists } from '../parts/clearTranslatedLists'
import { createPromiseCache } from '../promiseCache'
import { get, optional, post } from '@/core/requests/services'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

/** A specialist's settings as the back end sends them to an administrator. */
interface SentSettings {
  /**
   * With null here, `withDefaultDuration` returns an empty object, so callers still get settings
   * they can read.
   */
  obj: ProfileSettings | null
}

/** A role in the back end's URLs: "cust" is a client, and "prov" is a specialist. */
type RolePath = 'cust' | 'prov'

/**
 * Called once for each module built, so that two stores don't share the objects and arrays in it.
 * For the nullable flags, null means that no reply has given a value yet, which differs from
 * false.
 */
const buildState = () => ({
  userName: '',
  firstName: '',
  /** The address of the user's photo. */
  userImg: '',
  /** The code of the user's language, such as "EN". */
  userLang: '',
  /** The number of upcoming appointments. */
  newApps: 0,
  newAppsDetails: null as NextAppointments | null,
  /** The number of unread messages. */
  newMessages: 0,
  clientNeedsOnboarding: null as boolean | null,
  specialistNeedsOnboarding: null as boolean | null,
  profileURL: '',
  userHasPremium: false,
  userRole: {} as Partial<UserRoles>,
  profileSettingsWithoutClients: {} as ProfileSettings,
  providerProfileStatus: '',
  suspendedSpecialistComment: null as string | null,
  userEmailValidated: false,
  /** The e-mail address that the user still has to validate; null if there is none. */
  userEmail: null as string | null,
  /** Null until the session has been checked. */
  isLoggedIn: null as boolean | null,
  /** Whether the client uses a company's benefits. */
  corporate: null as boolean | null,
  notificationEmail: '',
  corporateEmailValidated: false,
  languages: [] as Language[],
  fingerprintEnabled: false,
  fingerprintAvailable: false,
  userAvailableStores: [] as UserStore[],
  specialistMedicalDomain: false,
  userId: '' as number | '',
  userUuid: '',
  /** The current step of a self-assessment; null once it shows its results. */
  userWizardProgress: '' as string | number | null,
  userCompany: '',
  userClinic: '',
  licensedInRo: false,
  businessUnit: null as string | null,
})

/**
 * Translates the reply's names and meanings into those of the state. The reply tells which
 * onboarding is done, and the state which is still needed, so `{ client: false, specialist: true
 * }` becomes true and false. The result is assigned over the state, so a field missing from the
 * reply replaces the old value too. The language is left to `updateUserLang`, which ignores a
 * missing one.
 */
const fromDetails = (details: UserDetails) => ({
  userName: details.fullName,
  firstName: details.firstName,
  userImg: userImageUrl(details.userPhoto),
  clientNeedsOnboarding: details.onboarding ? !details.onboarding.client : null,
  specialistNeedsOnboarding: details.onboarding ? !details.onboarding.specialist : null,
  userHasPremium: details.role?.isAdmin || details.premium,
  profileURL: details.profileURL,
  providerProfileStatus: details.providerProfileStatus,
  suspendedSpecialistComment: details.suspendedSpecialistComment,
  userAvailableStores: details.stores ?? [],
  userId: details.id,
  userUuid: details.uuid,
  specialistMedicalDomain: details.medicalDomain,
  licensedInRo: details.licensedInRo,
  businessUnit: details.businessUnit?.toLowerCase() || null,
})

/** Adds the specialist's usual length of an appointment as "hh:mm". */
function withDefaultDuration(settings: ProfileSettings | null): ProfileSettings {
  // An empty reply stays empty, without a default duration, so it has no `profileID` and the next
  // call asks again.
  if (!settings || !Object.keys(settings).length) return {}
  // A length of 0 counts as missing, like undefined, and becomes 30 minutes: "00:30". A length of
  // 90 becomes "01:30".
  return { ...settings, appDefaultDuration: clockText(settings.appDuration || 30) }
}

/** The app's start waits for these requests behind the splash screen, so their timeout is short. */
const atStart = { timeout: 15_000 }

/**
 * Used inside `getUserInfo`, and also offered as an action. Called as an action, it returns the
 * roles without committing them.
 */
const getRoles = () => get<UserRoles>('AUTH', '/user/roles', atStart)

const countUnread = (role: RolePath) =>
  get<number>('PEMIX_V2', apiPath`/account/${role}/unreadMessagesCount`, { inBackground: true })

export function buildUserInfo() {
  // The state and the caches are created together for each store, so a new store doesn't receive
  // replies loaded for another.
  const state = buildState()
  const userInfo = createPromiseCache<UserDetails>()
  const loggedIn = createPromiseCache<boolean>()
  // These two caches share a request just while it runs, because the counts change: a call after
  // the reply has to load again.
  const newApps = createPromiseCache<NextAppointments>({ onlyWhileRunning: true })
  const newMessages = createPromiseCache<number | string>({ onlyWhileRunning: true })

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        getSpecialistMedicalDomain: (state) => state.specialistMedicalDomain,
        getLicensedInRo: (state) => state.licensedInRo,
      },
      mutations: {
        ...fieldSetters('update', state, { updateUserUUID: 'userUuid' }),
        // The count may be a number or text such as "7"; the state holds a number.
        updateNewApps(state, count: number | string) {
          state.newApps = parseInt(String(count))
        },
        updateNewMessages(state, count: number | string) {
          state.newMessages = parseInt(String(count))
        },
        // A missing or empty language keeps the current one, since a user's details may come
        // without it.
        updateUserLang(state, language?: string) {
          if (language) state.userLang = language
        },
        // Null becomes an empty object, so readers can test a role without checking for null
        // first.
        updateUserRole(state, roles?: Partial<UserRoles> | null) {
          state.userRole = roles || {}
        },
        /** Updates the shown name after the user has changed it. A title before it, such as "Dr.", stays. */
        rename(state, { name = '', surname = '' }: Pick<PersonalDetails, 'name' | 'surname'>) {
          // What stands before the old first name is the title: "Dr. Ana Pop" split at "Ana" gives
          // "Dr. ", and renaming to Ioana Pop gives "Dr. Ioana Pop". An empty first name must skip
          // the split, which would otherwise return the first letter as a title.
          const [title] = state.firstName ? state.userName.split(state.firstName, 1) : []
          state.userName = `${title ?? ''}${name} ${surname}`.trim()
          state.firstName = name
        },
        updateFromDetails(state, details: UserDetails) {
          Object.assign(state, fromDetails(details))
        },
      },
    },
    {
      // Resolves with the details once the roles have arrived too. Later calls share the result
      // unless they pass `renew`.
      getUserInfo: ({ commit }, { renew }: { renew?: boolean } = {}) =>
        userInfo(
          async () => {
            // Both requests are sent before either is awaited, so they run side by side and the
            // start waits for the slower one, not for their sum.
            const detailsReply = get<UserDetails>('PEMIX_V2', '/user/details/', atStart)
            const rolesReply = getRoles()
            // This avoids an unhandled rejection: if the details fail to load, nobody awaits the roles.
            rolesReply.catch(() => {})
            const details = await detailsReply
            // The session storage and the locale use lower case ("ro"), while the state keeps the
            // code as sent ("RO").
            const language = details.language?.toLowerCase() ?? ''
            getSessionStorage().setItem('userLang', language)
            commit('updateFromDetails', details)
            commit('updateUserLang', details.language)
            setMonitoringUser({ id: String(details.id ?? details.fullName) })
            // English is the fallback for the shown texts alone; the stored language stays empty.
            setI18nLanguage(language || 'en', true)
            // Awaited last, so that a failure here rejects the action but leaves the details and
            // the language in place.
            commit('updateUserRole', await rolesReply)
            return details
          },
          { renew },
        ),

      getIsLoggedIn: async ({ state, commit }, force?: boolean) => {
        // Compared with null because false is a known answer as well. `force` has to pass both
        // this check and the cache below, hence `renew`.
        if (!force && state.isLoggedIn !== null) return state.isLoggedIn
        return loggedIn(
          async () => {
            const reply = await get<boolean>('PEMIX_V2', '/public/islogged', {
              credentials: true,
              // A forced check runs in the background, and its callers handle a failure.
              suppressNotifyErrors: force,
              ...atStart,
            })
            // From now on, unforced calls are answered from the state.
            commit('updateIsLoggedIn', reply)
            return reply
          },
          { renew: force },
        )
      },

      getRoles,

      getNewApps: ({ commit }, role: RolePath) =>
        newApps(async () => {
          const path = apiPath`/appointment/info/${role}/nextRelevantAppointments`
          const reply = await get<NextAppointments>('PEMIX_V2', path)
          commit('updateNewAppsDetails', reply)
          // The count is also kept apart from the details, converted to a number.
          commit('updateNewApps', reply.count)
          return reply
        }),

      getNewMessages: ({ fillLatest }, role: RolePath) =>
        newMessages(() => fillLatest('updateNewMessages', countUnread(role))),

      /** Always sends a new request, since one that is already running may have missed the latest change. */
      recountNewMessages: ({ fillLatest }, role: RolePath) =>
        fillLatest('updateNewMessages', countUnread(role)),

      async getProfileSettingsWithoutClients({ state, commit }) {
        // `profileID` tells loaded settings from the initial empty object.
        if (state.profileSettingsWithoutClients.profileID) return state.profileSettingsWithoutClients
        const reply = await get<ProfileSettings>('PEMIX_V2', '/provider/settings/settingsWithoutClients')
        const settings = withDefaultDuration(reply)
        commit('updateProfileSettingsWithoutClients', settings)
        return settings
      },

      async adminGetSpecialistsDetails(
        { commit },
        { id, clinicAdmin }: { id: number | string; clinicAdmin?: boolean },
      ) {
        // The two kinds of administrator use different services, but both replies wrap the
        // settings in `obj`.
        const { obj } = await (clinicAdmin
          ? get<SentSettings>('PEMIX_V2', apiPath`/corporateSpecialist/loadSpecialistDetails/${id}`)
          : get<SentSettings>('PEMIX', apiPath`/adminManagement/loadSpecialistDetails/${id}`))
        const settings = withDefaultDuration(obj)
        // This is the field that `getProfileSettingsWithoutClients` answers from, so it returns
        // these settings afterwards if they have a `profileID`.
        commit('updateProfileSettingsWithoutClients', settings)
        return settings
      },

      async checkIfEmailIsValidated({ commit }) {
        // A missing address and a null one mean the same: nothing is left to validate, so the
        // e-mail counts as validated.
        const { email = null } = await get<{ email?: string | null }>('PEMIX_V2', '/client/invalidEmail')
        commit('updateUserEmailValidated', email === null)
        commit('updateUserEmail', email)
        return { email }
      },

      resendActivationCode: () => get('PEMIX_V2', '/client/resendActivationEmail'),

      checkIfThisPhoneIsValidated: (_, phone: { phoneCountryCode: string; phoneNumber: string }) =>
        optional(() => post<boolean>('PEMIX_V2', '/client/isPhoneNumberValidated', phone)),

      async notificationDetails({ commit }) {
        const reply = await get<{ corporate: boolean; notificationEmail: string; emailValidated: boolean }>(
          'PEMIX_V2',
          '/client/notificationsDetails',
        )
        commit('updateCorporate', reply.corporate)
        commit('updateNotificationEmail', reply.notificationEmail)
        commit('updateCorporateEmailValidated', reply.emailValidated)
      },

      async setCorporatePrivateEmail({ commit }, email: string) {
        // Awaited before the commit, so a refused address rejects and never reaches the state. The
        // body is the bare address, hence the plain text type.
        await post('PEMIX_V2', '/client/notificationEmail', email, {
          headers: { 'Content-Type': 'text/plain' },
        })
        commit('updateNotificationEmail', email)
      },

      getLanguages: ({ fill }) => fill('updateLanguages', get('PEMIX_PUBLIC_V2', '/languages')),

      checkForFreeMeetingReservtion: () => get<FreeMeeting>('PEMIX_PUBLIC_V2', '/freeMeeting'),

      checkForGetHelpData: () => get<ProactiveSearchProgress | null>('PEMIX_PUBLIC_V2', '/getHelp'),

      async updateOnboarding({ commit }, role: RolePath) {
        const reply = await get('PEMIX', apiPath`/account/${role}/onboard`)
        commit('updateClientNeedsOnboarding', false)
        return reply
      },

      updateUserLang({ commit }, language: string): void {
        commit('updateUserLang', language)
        const locale = language.toLowerCase()
        // Has to be read before `setI18nLanguage` changes the locale; afterwards the two would be
        // equal and the lists would keep their old language.
        const isOther = locale !== getI18n().locale.value
        setI18nLanguage(locale, false, getStore().state.pageMeta.canonicalData[locale])
        // Choosing the current language again, as with "EN" while the locale is "en", keeps the
        // loaded lists.
        if (isOther) clearTranslatedLists()
      },
    },
  )
}
