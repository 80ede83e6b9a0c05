/*
 * Assembles the Vuex store from one builder per feature module and derives the store's type from
 * that same list. `createStore` runs the builders, lays any extra modules over the result and
 * hands it to Vuex; `useStore` gives components the installed store under the same type. That type
 * is also merged into `SharedStore`, so core code that works with this interface knows the same
 * modules.
 */
import { createStore as createVuexStore, useStore as useVuexStore } from 'vuex'
import { buildAdmin } from './modules/admin'
import { buildAppointments } from './modules/appointments'
import { buildAssessment } from './modules/assessment'
import { buildAutomatedMatching } from './modules/automatedMatching'
import { buildBooking } from './modules/booking'
import { buildCatalogs } from './modules/catalogs'
import { buildCorporateAdmin } from './modules/corporateAdmin'
import { buildEducationHub } from './modules/educationHub'
import { buildHelpStoreSearch } from './modules/helpStoreSearch'
import { buildMessages } from './modules/messages'
import { buildNps } from './modules/nps'
import { buildPageMeta } from './modules/pageMeta'
import { buildPemixBlog } from './modules/pemixBlog'
import { buildPemixProducts } from './modules/pemixProducts'
import { buildProactiveSearch } from './modules/proactiveSearch'
import { buildProfile } from './modules/profile'
import { buildSettings } from './modules/settings'
import { buildSocialLogin } from './modules/socialLogin'
import { buildSpecialistProfile } from './modules/specialistProfile'
import { buildSymptomMatching } from './modules/symptomMatching'
import { buildTermsAndConditions } from './modules/termsAndConditions'
import { buildUserCredits } from './modules/userCredits'
import { buildUserInfo } from './modules/userInfo'
import type { SharedStore } from '@/core/sharedInstances'
import type { StoreModule, TypedStore } from './typedStore'

/**
 * The keys are the namespaces in calls such as `dispatch('admin/getClinics')`, so a renamed key
 * breaks those calls. This is a function because builders such as `buildAdmin` create state and
 * request caches, which two stores must not share.
 */
const buildModules = () => ({
  proactiveSearch: buildProactiveSearch(),
  settings: buildSettings(),
  userInfo: buildUserInfo(),
  userCredits: buildUserCredits(),
  messages: buildMessages(),
  appointments: buildAppointments(),
  termsAndConditions: buildTermsAndConditions(),
  catalogs: buildCatalogs(),
  automatedMatching: buildAutomatedMatching(),
  symptomMatching: buildSymptomMatching(),
  profile: buildProfile(),
  assessment: buildAssessment(),
  specialistProfile: buildSpecialistProfile(),
  pemixBlog: buildPemixBlog(),
  pageMeta: buildPageMeta(),
  pemixProducts: buildPemixProducts(),
  booking: buildBooking(),
  corporateAdmin: buildCorporateAdmin(),
  helpStoreSearch: buildHelpStoreSearch(),
  nps: buildNps(),
  socialLogin: buildSocialLogin(),
  educationHub: buildEducationHub(),
  admin: buildAdmin(),
})

type Modules = ReturnType<typeof buildModules>

/**
 * Declaration merging fills the interface from here, so the core module doesn't have to import the
 * feature modules to describe them.
 */
declare module '@/core/sharedInstances' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface SharedStore extends TypedStore<Modules> {}
}

export type AppStore = SharedStore

/** Creates the store. An extra module replaces the standard module with the same name. */
export function createStore(extraModules: Record<string, StoreModule> = {}): AppStore {
  // The order of the spreads lets an extra module win over a standard one. The resulting type
  // lists only the standard modules, so extra ones don't appear in it.
  return createVuexStore({ modules: { ...buildModules(), ...extraModules } }) as unknown as AppStore
}

/** Returns the store in a component's `setup`. Code outside components uses `getStore()`. */
export const useStore = (): AppStore => useVuexStore() as unknown as AppStore
