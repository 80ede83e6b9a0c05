import { eventBus } from '@/core/eventBus'
import { scrollToElement } from '@/core/formats/inputs'
import { loadPage, openWindow } from '@/core/navigation/navigation'
import { getI18n } from '@/core/sharedInstances'
import { logOut } from '@/features/accounts'
import { leaveApp } from '../leaveApp'
import { isSpecialist, type Viewer } from './viewer'

export interface MenuEntry {
  /** Translation keys. */
  label: string
  description?: string
  /** A number or an amount that is shown after the label. */
  amount?: (viewer: Viewer) => string
  icon?: string
  /** The colour of the tile behind the icon, in menus that show one. */
  bg?: string
  /** Set for entries that the header or the public burger menu shows differently from the others. */
  id?: 'SIGN_IN' | 'CREATE_ACCOUNT' | 'MESSAGES' | 'CORPORATE_CLIENTS_CONTACT'
  dataTst?: string
  /** A CSS class by which the tag manager recognises the link. */
  class?: string
  separatorTop?: boolean
  separatorBottom?: boolean

  /** The name of the entry's route, without the "prov-" of specialists' routes. */
  route?: string
  /** Further routes on which the entry is marked as active. */
  alsoActiveOn?: string[]
  /** Handles a click on the entry. By default, a click opens the entry's `route`. */
  does?: (isMobile: boolean) => void
  href?: () => string

  count?: (viewer: Viewer) => number
  onlyIf?: (viewer: Viewer) => boolean
}

const onOwnSite = ({ company }: Viewer) => !company || company === 'pemix'

const signInPage = (page: string) => () => `/${getI18n().locale.value}/${page}`
const helpCenter = () => getI18n().t('public.login.helpCenterLink')

/** An entry that leads to another area, such as from "/customer" to "/provider". This takes a page load. */
const area = (path: string) => ({ href: () => path, does: () => loadPage(path) })
/** An entry that scrolls to a section of the page. On phones it waits until the burger menu has closed. */
const section = (id: string) => ({
  does: (isMobile: boolean) => scrollToElement(id, isMobile ? 300 : 0),
})

/** All menu entries. `menus.ts` lists which of them each menu shows, and to whom. */
export const menuEntries = {
  dashboard: { label: 'generic.dashboard', icon: 'fi-rr-home', route: 'index', dataTst: 'GO_TO_DASHBOARD' },
  helpStore: {
    label: 'customer.dashboard.helpStore',
    icon: 'fi-rr-shop',
    route: 'help-store-search',
    class: 'gtm_goToHelpStore_001',
    onlyIf: onOwnSite,
  },
  educationHub: {
    label: 'index.educationHub',
    icon: 'fi-rr-book-alt',
    route: 'education-hub',
    onlyIf: onOwnSite,
  },
  tests: {
    label: 'customer.dashboard.tests',
    icon: 'fi-rr-note-medical',
    route: 'scaleList',
    class: 'gtm_GoToAssessment_001',
    onlyIf: onOwnSite,
  },
  signIn: {
    label: 'generic.signIn',
    id: 'SIGN_IN',
    dataTst: 'GO_TO_LOGIN',
    class: 'gtm_goToLogin_001',
    href: signInPage('login'),
    does: () => eventBus.emit('openLogin'),
  },
  createAccount: {
    label: 'index.createAccount',
    id: 'CREATE_ACCOUNT',
    dataTst: 'GO_TO_SIGNUP',
    href: signInPage('signup'),
    does: () => eventBus.emit('openSignup', true),
  },
  appointments: {
    label: 'customer.dashboard.appointments',
    icon: 'fi-rr-calendar',
    route: 'appointmentList',
    alsoActiveOn: ['appointmentCalendar'],
    dataTst: 'GO_TO_APPOINTMENTS',
  },
  myHealth: { label: 'generic.myProfile', icon: 'fi-rr-heart', route: 'myHealth' },
  messages: {
    label: 'customer.dashboard.messages',
    icon: 'fi-rr-comment-alt',
    route: 'messages',
    id: 'MESSAGES',
    dataTst: 'GO_TO_MESSAGES',
    count: ({ unreadMessages }) => unreadMessages,
  },
  invoices: {
    label: 'analytics.invoices',
    icon: 'fi-rr-receipt',
    route: 'appointmentInvoices',
    alsoActiveOn: ['otherInvoices', 'pemixStoreInvoices', 'pemixInvoices'],
    dataTst: 'GO_TO_INVOICES',
  },
  journal: {
    label: 'customer.dashboard.myJournal',
    description: 'customer.dashboard.myJournalDescription',
    icon: 'fi-rr-notebook',
    bg: 'sky-blue',
    route: 'journal',
    dataTst: 'GO_TO_MY_JOURNAL',
  },
  customers: {
    label: 'provider.dashboard.customers',
    icon: 'fi-rr-address-book',
    route: 'customersPage',
    alsoActiveOn: ['reviewsPage'],
    dataTst: 'GO_TO_MY_CLIENTS',
  },
  medicalFile: {
    label: 'provider.dashboard.medicalFile',
    description: 'provider.dashboard.medicalFileDescription',
    icon: 'fi-rr-doctor',
    bg: 'pemix-yellow',
    route: 'medicalFile',
    dataTst: 'GO_TO_MEDICAL_FILE',
    onlyIf: ({ roles, medicalDomain }) => !!roles.isCustomer || (!!roles.isProvider && medicalDomain),
  },
  store: {
    label: 'provider.store.store',
    icon: 'fi-rr-shopping-bag',
    route: 'store',
    dataTst: 'GO_TO_PEMIX_STORE',
    separatorBottom: true,
  },
  becomeSpecialist: {
    label: 'generic.becomeSpecialist',
    icon: 'fi-rr-briefcase',
    does: () => eventBus.emit('showSpecWizDialog'),
    // This entry opens a wizard in which users can change their language. On public pages, that would reload the page
    // and close the wizard. So the entry is only shown in the clients' area.
    onlyIf: (viewer) =>
      viewer.path.startsWith('/customer') && !!viewer.roles.isCustomer && !isSpecialist(viewer),
  },
  specialistDashboard: {
    label: 'generic.specialistDashboard',
    icon: 'fi-rr-sign-in-alt',
    dataTst: 'SWITCH_DASHBOARD',
    ...area('/provider'),
    onlyIf: isSpecialist,
  },
  corporateDashboard: {
    label: 'generic.corporateDashboard',
    icon: 'fi-rr-sign-in-alt',
    dataTst: 'SWITCH_CORPORATE_DASHBOARD',
    ...area('/corporate/admin'),
    onlyIf: ({ roles }) => !!roles.isCustCorporateAdmin,
  },
  clientDashboard: {
    label: 'generic.customerDashboard',
    icon: 'fi-rr-sign-in-alt',
    dataTst: 'SWITCH_DASHBOARD',
    ...area('/customer'),
  },
  benefits: {
    label: 'public.specialistProfile.benefits',
    amount: ({ credit }) => credit,
    icon: 'fi-rr-hand-holding-heart',
    dataTst: 'OPEN_REFERRAL_WIDGET',
    does: () => eventBus.emit('showReferralWidget'),
    onlyIf: ({ language }) => !!language && language.toLowerCase() !== 'bg',
  },
  profile: {
    label: 'generic.myProfile',
    icon: 'fi-rr-user',
    route: 'profile-settings',
    dataTst: 'MY_PROFILE_PAGE',
    separatorTop: true,
  },
  accountStatus: {
    label: 'generic.accountStatus',
    icon: 'fi-rr-document',
    dataTst: 'OPEN_SPEC_AUDIT',
    does: () => eventBus.emit('openSpecialistAudit'),
  },
  helpRequests: {
    label: 'customer.proactiveSearch.usersAskingForHelp',
    amount: ({ helpRequests }) => `(${helpRequests})`,
    icon: 'fi-rr-comment-question',
    dataTst: 'OPEN_SPEC_PRO_NOTIFICATIONS',
    does: () => eventBus.emit('openDlgProactiveNotifications'),
    onlyIf: ({ helpRequests }) => helpRequests > 0,
  },
  helpCenter: {
    label: 'public.login.helpCenter',
    icon: 'fi-rr-info',
    dataTst: 'GO_TO_HELPCENTER',
    href: helpCenter,
    does: () => openWindow(helpCenter()),
  },
  news: {
    label: 'corporateDashboard.news.menuTitle',
    icon: 'fi-rr-form',
    dataTst: 'GO_TO_NEWSFEED',
    ...area('/corporate/admin/newsfeed'),
  },
  workshops: {
    label: 'corporateDashboard.workshops.menuTitle',
    icon: 'fi-rr-form',
    dataTst: 'GO_TO_WORKSHOPS',
    ...area('/corporate/admin/workshops'),
  },
  engagement: {
    label: 'corporateDashboard.downloads.menuTitle.engagement',
    icon: 'fi-rr-download',
    dataTst: 'GO_TO_ENGAGEMENT',
    ...area('/corporate/admin/engagement'),
  },
  changePassword: {
    label: 'generic.changePassword',
    icon: 'fi-rr-key',
    dataTst: 'CHANGE_PASSWORD',
    does: () => eventBus.emit('openChangePasswordDialog'),
    onlyIf: ({ businessUnit }) => businessUnit !== 'pelka',
  },
  logOut: {
    label: 'generic.logOut',
    icon: 'fi-rr-sign-out-alt',
    dataTst: 'LOGOUT',
    does: () => void leaveApp(logOut),
  },

  ourApproach: {
    label: 'corporateClients.menu.ourApproach',
    icon: 'fi-rr-physics',
    ...section('corporate-clients-our-approach'),
  },
  ourServices: {
    label: 'corporateClients.menu.ourServices',
    icon: 'fi-rr-apps-add',
    ...section('corporate-clients-our-services'),
  },
  ourImpact: {
    label: 'corporateClients.menu.ourImpact',
    icon: 'fi-rr-interactive',
    ...section('corporate-clients-our-impact'),
  },
  bookACall: {
    label: 'corporateClients.menu.bookACall',
    id: 'CORPORATE_CLIENTS_CONTACT',
    ...section('corporate-clients-contact'),
  },
} satisfies Record<string, MenuEntry>

export type EntryName = keyof typeof menuEntries
