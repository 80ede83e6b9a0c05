/*
 * Describes the specialist's area as route records, which createLoggedInRouter and fetchScreen
 * mount below "/provider". The screens of the area are listed directly, while the settings tabs
 * are plain data that profileRoutes turns into child routes of "profile-settings". The list of
 * tabs is a constant at the end of the module, so the functions that read it may be called only
 * after the module has loaded. Paths here are fixed words and don't depend on the language; titles
 * are given as text keys.
 */
import type { RouteRecordRaw } from 'vue-router'
import { isWebsite } from '@/core/build'
import { appointmentScreens } from '@/features/appointments'
import { chatScreens } from '@/features/chat'
import { clientsAndReviewsScreens } from '@/features/clientsAndReviews'
import { invoiceScreens } from '@/features/invoices'
import { medicalFileScreens } from '@/features/medicalFile'
import { practiceScreens } from '@/features/practice'
import { profileTabScreens } from '@/features/profileTabs'
import { shopScreens } from '@/features/shop'
import { specialistDashboard } from '@/features/specialistDashboard'
import { specialistHomeScreens } from '@/features/specialistHome'
import { myHealthMenu, personalTab, profileRoutes, termsTab, type TabRoute } from './profileTabs'
import { titled } from './titled'

/**
 * The route "prov-index" and the map of home pages in loggedIn.ts both use this constant, so the
 * screen that is fetched before the router exists is the one that the router then shows. It has to
 * stay a function that loads the screen, because fetchScreen calls it. The title of "prov-index"
 * depends on isWebsite as well, so a change of the condition here belongs there too.
 */
export const specialistHome = isWebsite ? specialistDashboard : specialistHomeScreens.SpecialistHomeTiles

/**
 * The routes of the specialist's screens, below "/provider". Their names begin with "prov-". If clients have the same
 * screen, the rest of the name is the same as in `customerRoutes`.
 */
export function providerRoutes(): RouteRecordRaw[] {
  // The order of the records doesn't decide which one matches: vue-router prefers fixed words to a
  // wildcard, so the home page can come first and "/provider/invoices" still finds its own route.
  // The wildcard also matches no segments at all, which is how "/provider" itself opens the home
  // page. Appointments and invoices redirect to a named child, so "/provider/invoices" becomes
  // "/provider/invoices/appointments". Customers has a child with an empty path instead, so its
  // address stays "/provider/customers". Child routes take over the title from their parent's
  // meta.
  return [
    // The home page also opens for every path that has no route of its own.
    {
      path: ':_(.*)*',
      name: 'prov-index',
      component: specialistHome,
      meta: titled(isWebsite ? 'generic.specialistDashboard' : 'generic.dashboard'),
    },
    {
      path: 'appointments',
      name: 'prov-appointments',
      component: appointmentScreens.SpecialistAppointments,
      meta: titled('customer.dashboard.appointments'),
      redirect: { name: 'prov-appointmentList' },
      children: [
        { path: 'list', name: 'prov-appointmentList', component: appointmentScreens.DisplayAppointments },
        {
          path: 'calendar',
          name: 'prov-appointmentCalendar',
          component: appointmentScreens.DisplayAppointments,
        },
      ],
    },
    {
      path: 'invoices',
      name: 'prov-invoices',
      component: invoiceScreens.SpecialistInvoices,
      meta: titled('analytics.invoices'),
      redirect: { name: 'prov-appointmentInvoices' },
      children: [
        {
          path: 'appointments',
          name: 'prov-appointmentInvoices',
          component: invoiceScreens.AppointmentInvoices,
        },
        { path: 'other', name: 'prov-otherInvoices', component: invoiceScreens.OtherInvoices },
        { path: 'pemix-store', name: 'prov-pemixStoreInvoices', component: invoiceScreens.StorePurchases },
        { path: 'pemix-invoices', name: 'prov-pemixInvoices', component: invoiceScreens.PlatformInvoices },
      ],
    },
    {
      path: 'store',
      name: 'prov-store',
      component: shopScreens.SpecialistStore,
      meta: titled('analytics.pemixStore'),
    },
    {
      path: 'medical-file',
      name: 'prov-medicalFile',
      component: medicalFileScreens.SpecialistMedicalFile,
      meta: titled('provider.dashboard.medicalFile'),
    },
    {
      path: 'customers',
      component: clientsAndReviewsScreens.ClientsAndReviews,
      meta: titled('provider.dashboard.customers'),
      children: [
        { path: '', name: 'prov-customersPage', component: clientsAndReviewsScreens.ClientsTable },
        { path: 'reviews', name: 'prov-reviewsPage', component: clientsAndReviewsScreens.SpecialistReviews },
      ],
    },
    ...specialistProfileTabRoutes(),
    {
      path: 'messages',
      name: 'prov-messages',
      component: chatScreens.MessagesPage,
      meta: titled('customer.dashboard.messages'),
    },
    {
      path: 'messages/chat-page/:partnerId',
      name: 'prov-chat-page',
      component: chatScreens.MessagesPage,
      meta: titled('customer.dashboard.messages'),
    },
    { path: 'my-health', name: 'prov-myHealth', component: myHealthMenu, meta: titled('generic.myProfile') },
  ]
}

/**
 * The prefix turns "personalTab" into "prov-personalTab". Clients have the same tab, and both
 * areas are in one router, where a second route with the same name would replace the first. The
 * result is a list with a single parent route, which providerRoutes spreads into its own.
 */
export const specialistProfileTabRoutes = () =>
  profileRoutes(practiceScreens.SpecialistProfileSettings, tabs, 'prov-')

/**
 * The order matters: it is the order of the child routes, and the position picks the icon's colour
 * from three in turn, so "education" at index 3 gets the first colour again. A tab inserted in the
 * middle shifts the colours of those after it, and routes.test.ts checks the whole sequence.
 * Titles and info texts are keys that are translated when they are read. Three tabs share
 * QualificationList and differ by kindName, whose value isn't always the path: "licences" belongs
 * to "licenses".
 */
const tabs: TabRoute[] = [
  personalTab,
  {
    path: 'about',
    name: 'aboutTab',
    title: 'provider.specialistProfile.aboutMe',
    icon: 'fi-rr-following',
    infoText: 'provider.specialistProfile.aboutMeInfo',
    dataTst: 'ABOUT',
    button: 'save',
    keepsChanges: true,
    component: practiceScreens.AboutMe,
  },
  {
    path: 'professional',
    name: 'professionalTab',
    title: 'provider.specialistProfile.professional',
    icon: 'fi-rr-users-gear',
    infoText: 'provider.specialistProfile.professionalInfo',
    dataTst: 'PROFESSIONAL',
    button: 'save',
    component: practiceScreens.ProfessionalData,
  },
  {
    path: 'education',
    name: 'educationTab',
    title: 'provider.specialistProfile.education',
    icon: 'fi-rr-graduation-cap',
    infoText: 'provider.specialistProfile.educationInfo',
    dataTst: 'EDUCATION',
    button: 'add',
    component: practiceScreens.QualificationList,
    props: { kindName: 'education' },
  },
  {
    path: 'licenses',
    name: 'licensesTab',
    title: 'provider.specialistProfile.licenses',
    icon: 'fi-rr-diploma',
    infoText: 'provider.specialistProfile.licensesInfo',
    dataTst: 'LICENSES',
    button: 'add',
    component: practiceScreens.QualificationList,
    props: { kindName: 'licences' },
  },
  {
    path: 'membership',
    name: 'membershipTab',
    title: 'provider.specialistProfile.memberOf',
    icon: 'fi-rr-id-badge',
    infoText: 'provider.specialistProfile.memberOfInfo',
    dataTst: 'MEMBERSHIP',
    button: 'add',
    component: practiceScreens.QualificationList,
    props: { kindName: 'memberships' },
  },
  {
    path: 'documents',
    name: 'documentsTab',
    title: 'provider.specialistProfile.documents',
    icon: 'fi-rr-file-pdf',
    infoText: 'provider.specialistProfile.documentsInfo',
    dataTst: 'DOCUMENTS',
    button: 'add',
    component: profileTabScreens.DocumentsTab,
  },
  {
    path: 'availability',
    name: 'availabilityTab',
    title: 'provider.specialistProfile.availability.tabName',
    icon: 'fi-rr-calendar-check',
    infoText: 'provider.specialistProfile.availability.info',
    dataTst: 'AVAILABILITY',
    button: 'save',
    component: practiceScreens.WeeklyAvailability,
    noScroll: true,
  },
  {
    path: 'billing',
    name: 'tabBillingInfo',
    title: 'provider.specialistProfile.billingInfo',
    icon: 'fi-rr-file-invoice-dollar',
    infoText: 'customer.clientProfile.billingDetailsInfo',
    dataTst: 'BILLING_INFO',
    button: 'save',
    keepsChanges: true,
    component: practiceScreens.BillingEntity,
  },
  {
    path: 'settings',
    name: 'settingsTab',
    title: 'provider.specialistProfile.settings',
    icon: 'fi-rr-settings-sliders',
    infoText: 'provider.specialistProfile.settingsInfo',
    dataTst: 'SETTINGS',
    button: 'save',
    keepsChanges: true,
    component: practiceScreens.SpecialistSettings,
  },
  {
    path: 'premium-account',
    name: 'tabPremiumAccount',
    title: 'provider.specialistProfile.premium',
    icon: 'fi-rr-diamond',
    infoText: 'provider.specialistProfile.premiumInfo',
    dataTst: 'PREMIUM_ACCOUNT',
    button: null,
    component: practiceScreens.PremiumAccount,
  },
  {
    path: 'my-store',
    name: 'tabStore',
    title: 'provider.specialistProfile.myStore',
    icon: 'fi-rr-store-alt',
    infoText: 'provider.specialistProfile.myStoreInfo',
    dataTst: 'MY_STORE',
    button: 'save',
    component: practiceScreens.OwnStore,
  },
  termsTab,
]
