/*
 * Loads, keeps and saves the tabs of a specialist's settings, along with billing entities and
 * availability. A loading action builds its request, for example with `getFor`, and hands it to
 * `fill` or `fillLatest` with the name of the mutation that puts the reply in the state. Saving
 * actions only post the change: they commit nothing, so the store keeps its old data until someone
 * loads or commits the new. The optional owner tells for which specialist a request is made.
 */
import { apiPath } from '@/core/requests/apiPath'
import { forSpecialist, type SpecialistId } from '@/core/requests/forSpecialist'
import type { PersonalDetails } from '@/types/personalDetails'
import type {
  AboutTab,
  Availability,
  BillingLegal,
  BillingTab,
  PremiumTab,
  ProfessionalTab,
  ProfileDocument,
  SettingsTab,
  StoreTab,
} from '@/types/practice'
import type { Qualification } from '@/types/specialistProfile'
import { get, post } from '@/core/requests/services'
import { defineModule, fieldSetters } from '../typedStore'

interface Owner {
  specialistId?: SpecialistId
}

interface Change<Data> extends Owner {
  data: Data
}

/** The tab "About me" as the back end sends and expects it: the links are one text, separated by commas. */
interface SentAboutTab extends Omit<AboutTab, 'videos'> {
  videos?: string
}

export interface DocumentsOwner extends Owner {
  /** Asks for a client's private documents instead of those of a specialist's public profile. */
  isCustomer?: boolean
}

/**
 * The documents come either as a plain list or wrapped in `obj`; `getDocuments` evens this out.
 */
type SentDocuments = ProfileDocument[] | { obj: ProfileDocument[] }

/**
 * The fields that `resetTabsData` clears. It is a function rather than a constant, so each reset
 * gets new lists and objects. The two fields that start as undefined must stay listed, or
 * `Object.assign` would leave their old values.
 */
const buildTabs = () => ({
  personalTabData: {} as PersonalDetails,
  /** The personal details as last loaded or saved. `specialistId` is set only if an administrator edits them. */
  personalOnFile: undefined as (Owner & { details: PersonalDetails }) | undefined,
  aboutTabData: { description: '', videos: [] } as AboutTab,
  professionalTabData: {} as ProfessionalTab,
  educationTabData: [] as Qualification[],
  licensesTabData: [] as Qualification[],
  membershipTabData: [] as Qualification[],
  documentsTabData: [] as ProfileDocument[],
  settingsTabData: {} as SettingsTab,
  billingTabData: {} as BillingTab,
  /** The last invoice's number, as last loaded or saved. */
  invoiceNrOnFile: undefined as string | undefined,
})

/**
 * Premium, store, availability and billing entities stand outside `buildTabs`, so they survive
 * `resetTabsData`.
 */
const buildState = () => ({
  ...buildTabs(),
  premiumTabData: {} as PremiumTab,
  myStoreData: { products: [], typeTranslations: [], currencies: [] } as StoreTab,
  availability: {} as Partial<Availability>,
  billingLegals: [] as BillingLegal[],
})

/**
 * The default covers actions that are dispatched without an owner: `owner` is then undefined, and
 * destructuring it would throw.
 */
const getFor = <Tab>({ specialistId }: Owner = {}, path: string) =>
  get<Tab>('PEMIX_V2', path, forSpecialist(specialistId))

const postFor = ({ specialistId, data }: Change<unknown>, path: string) =>
  post('PEMIX_V2', path, data, forSpecialist(specialistId))

/**
 * With `isCustomer`, the request takes no owner, so a `specialistId` beside it has no effect.
 */
async function getDocuments({ isCustomer, specialistId }: DocumentsOwner = {}): Promise<ProfileDocument[]> {
  const reply = await (isCustomer
    ? get<SentDocuments>('PEMIX_V2', '/client/loadDocumentsTab')
    : get<SentDocuments>('PEMIX', '/specWizard/loadDocumentsTab', forSpecialist(specialistId)))
  return Array.isArray(reply) ? reply : reply.obj
}

/** The data of a specialist's profile settings, and the weekly hours in which clients can book. */
export function buildProfile() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: { isSpecFromMedicalDomain: (state) => !!state.professionalTabData?.medicalDomain },
      mutations: {
        ...fieldSetters('set', state, { setStoreData: 'myStoreData', setAvailabilityData: 'availability' }),
        setAboutTabData(state, data: SentAboutTab) {
          // The check matters because splitting an empty text gives one empty entry, which would
          // count as a link. The text 'a,b' becomes two entries, 'a' and 'b', each without an
          // error.
          const links = data.videos ? data.videos.split(',') : []
          state.aboutTabData = { ...data, videos: links.map((value) => ({ value, hasError: false })) }
        },
        setBillingLegals(state, legals?: BillingLegal[] | '') {
          // The back end can send an empty text instead of an empty list.
          state.billingLegals = legals || []
        },
        resetTabsData(state) {
          Object.assign(state, buildTabs())
        },
      },
    },
    {
      async getStoreData({ fillLatest }, owner?: Owner) {
        await fillLatest('setStoreData', getFor(owner, '/specWizard/store'))
      },

      // This fills `personalTabData` only. No action here writes `personalOnFile`, so a caller
      // that compares against it must commit it too.
      async getPersonalTabData({ fillLatest }, owner?: Owner) {
        await fillLatest('setPersonalTabData', getFor(owner, '/client/personalInfo'))
      },
      savePersonalTabData: (_, change: Change<PersonalDetails>) => postFor(change, '/client/saveTabPersonal'),

      // The reply isn't stored, so the caller has to use the resolved value.
      getSpecialistProfile: (_, owner?: Owner) =>
        getFor<{ providerUrl?: string }>(owner, '/specWizard/profile'),

      async getAboutTabData({ fillLatest }, owner?: Owner) {
        await fillLatest('setAboutTabData', getFor(owner, '/specWizard/personal'))
      },
      saveAboutTabData: (_, change: Change<SentAboutTab>) => postFor(change, '/specWizard/personal'),

      // The getter `isSpecFromMedicalDomain` reads this tab, so it stays false before the tab is
      // loaded.
      async getProfessionalTabData({ fill }, owner?: Owner) {
        await fill('setProfessionalTabData', getFor(owner, '/specWizard/professional'))
      },
      saveProfessionalTabData: (_, change: Change<ProfessionalTab>) =>
        postFor(change, '/specWizard/professional'),

      // Unlike the loading actions above that only await, this one returns the promise of
      // `fillLatest`, so the caller can also use the list itself.
      getEducationTabData: ({ fillLatest }, owner?: Owner) =>
        fillLatest('setEducationTabData', getFor(owner, '/specWizard/education')),

      getLicensesTabData: ({ fillLatest }, owner?: Owner) =>
        fillLatest('setLicensesTabData', getFor(owner, '/specWizard/licenses')),

      getMembershipTabData: ({ fillLatest }, owner?: Owner) =>
        fillLatest('setMembershipTabData', getFor(owner, '/specWizard/memberships')),

      /**
       * Resolves with the list that was asked for. The store's list may be another one, since a specialist's public
       * documents can be open beside a client's private ones.
       */
      getDocumentsTabData: ({ fillLatest }, owner?: DocumentsOwner) =>
        fillLatest('setDocumentsTabData', getDocuments(owner)),

      async getSettingsTabData({ fillLatest }, owner?: Owner) {
        await fillLatest('setSettingsTabData', getFor(owner, '/specWizard/settings'))
      },

      async getBillingTabData({ fillLatest }, owner?: Owner) {
        await fillLatest('setBillingTabData', getFor(owner, '/specWizard/billingInfo'))
      },

      async getPremiumTabData({ fill }, owner?: Owner) {
        await fill('setPremiumTabData', getFor(owner, '/specWizard/premium'))
      },

      async getAvailability({ fillLatest }, owner?: Owner) {
        await fillLatest('setAvailabilityData', getFor(owner, '/specWizard/availability'))
      },
      saveAvailability: (_, change: Change<Availability>) => postFor(change, '/specWizard/availability'),

      // Fills the same field as `getAvailability`, so the store holds one schedule at a time. When
      // a clinic switches specialists quickly, `fillLatest` keeps the reply to the last request.
      async getClinicSpecialistsAvailabilities({ fillLatest }, specialistId: number | string) {
        const path = apiPath`/corporateSpecialist/availability/${specialistId}`
        await fillLatest('setAvailabilityData', get('PEMIX_V2', path))
      },
      saveClinicSpecialistAvailability: (
        _,
        { specialistId, payload }: { specialistId: number | string; payload: Availability },
      ) => post('PEMIX_V2', apiPath`/corporateSpecialist/availability/${specialistId}`, payload),

      /** Loads a specialist's billing entities, by `specialistId` or else by the `uuid` of their user account. */
      async getBillingLegals(
        { fillLatest },
        { specialistId, specialistUUID }: Owner & { specialistUUID?: string } = {},
      ) {
        // `specialistId` wins if both are given. An empty `specialistUUID` becomes undefined
        // instead of being passed on as an empty text.
        const params = specialistId
          ? { specialistID: specialistId }
          : { specialistUUID: specialistUUID || undefined }
        await fillLatest('setBillingLegals', get('PEMIX_V2', '/specialist/billingLegals', { params }))
      },
    },
  )
}
