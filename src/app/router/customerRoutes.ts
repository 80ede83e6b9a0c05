/*
 * Declares the screens of the client's area as route records with relative paths, to be nested
 * below a parent route. The tabs of the profile are described as data in `tabs`, turned into
 * routes by `profileRoutes` and appended to the other screens. The names matter beyond this list:
 * menus open routes by name, and `menus.test.ts` fails if an entry of the menus it checks names a
 * route that the logged-in router lacks. Rename a route together with the entries and redirects
 * that use it.
 */
import type { RouteRecordRaw } from 'vue-router'
import { appointmentScreens } from '@/features/appointments'
import { chatScreens } from '@/features/chat'
import { medicalFileScreens } from '@/features/medicalFile'
import { clientHomeScreens } from '@/features/clientHome'
import { invoiceScreens } from '@/features/invoices'
import { journalScreens } from '@/features/journal'
import { profileTabScreens } from '@/features/profileTabs'
import { clientProfileScreens } from '@/features/clientProfile'
import { myHealthMenu, personalTab, profileRoutes, termsTab, type TabRoute } from './profileTabs'
import { titled } from './titled'

/** The routes of the client's own screens, below "/customer". */
export function customerRoutes(): RouteRecordRaw[] {
  // The catch-all can stand first because vue-router ranks routes by how specific their paths are,
  // not by their order. It matches zero or more segments, so both "/customer" and
  // "/customer/unknown/page" open the home page, while "/customer/journal" opens the journal.
  // `appointments` and `invoices` redirect to their first child, so opening
  // "/customer/appointments" ends at "/customer/appointments/list", and the current route's name
  // is then `appointmentList`. The list and the calendar share one component, which has to tell
  // them apart by the route.
  return [
    // The home page also opens for every path that has no route of its own.
    {
      path: ':_(.*)*',
      name: 'index',
      component: clientHomeScreens.ClientHome,
      meta: titled('generic.customerDashboard'),
    },
    {
      path: 'appointments',
      name: 'appointments',
      component: appointmentScreens.ClientAppointments,
      meta: titled('customer.dashboard.appointments'),
      redirect: { name: 'appointmentList' },
      children: [
        { path: 'list', name: 'appointmentList', component: appointmentScreens.DisplayAppointments },
        { path: 'calendar', name: 'appointmentCalendar', component: appointmentScreens.DisplayAppointments },
      ],
    },
    {
      path: 'journal',
      name: 'journal',
      component: journalScreens.CustomerJournalPage,
      meta: titled('customer.dashboard.myJournal'),
    },
    {
      path: 'invoices',
      name: 'invoices',
      component: invoiceScreens.ClientInvoices,
      meta: titled('analytics.invoices'),
      redirect: { name: 'appointmentInvoices' },
      children: [
        { path: 'appointments', name: 'appointmentInvoices', component: invoiceScreens.AppointmentInvoices },
        { path: 'other', name: 'otherInvoices', component: invoiceScreens.OtherInvoices },
      ],
    },
    {
      path: 'messages',
      name: 'messages',
      component: chatScreens.MessagesPage,
      meta: titled('customer.dashboard.messages'),
    },
    {
      path: 'messages/chat-page/:partnerId',
      name: 'chat-page',
      component: chatScreens.MessagesPage,
      meta: titled('customer.dashboard.messages'),
    },
    {
      path: 'medical-file',
      name: 'medicalFile',
      component: medicalFileScreens.ClientMedicalFile,
      meta: titled('provider.dashboard.medicalFile'),
    },
    { path: 'my-health', name: 'myHealth', component: myHealthMenu, meta: titled('generic.myProfile') },
    ...clientProfileTabRoutes(),
  ]
}

/**
 * Has to stay a function, since `tabs` is declared further down: reading it while the module is
 * still loading would throw a ReferenceError. For the same reason, call it, and `customerRoutes`
 * which uses it, only once this module has loaded.
 */
export const clientProfileTabRoutes = () => profileRoutes(clientProfileScreens.ClientProfileSettings, tabs)

/**
 * An entry describes both a route (`path`, `name`, `component`) and how its tab is presented.
 * `personalTab` and `termsTab` are defined in `profileTabs`, so changes to them belong there; the
 * five tabs between them are defined here.
 */
const tabs: TabRoute[] = [
  personalTab,
  {
    path: 'social',
    name: 'socialTab',
    title: 'customer.clientProfile.social',
    icon: 'fi-rr-users',
    infoText: 'customer.clientProfile.socialDetailsInfo',
    dataTst: 'SOCIAL',
    button: 'save',
    component: clientProfileScreens.SocialDetails,
  },
  {
    path: 'medical',
    name: 'medicalTab',
    title: 'customer.clientProfile.health',
    icon: 'fi-rr-doctor',
    infoText: 'customer.clientProfile.healthDetailsInfo',
    dataTst: 'MEDICAL',
    button: 'add',
    component: clientProfileScreens.HealthDetails,
  },
  {
    path: 'documents',
    name: 'documentsTab',
    title: 'customer.clientProfile.documents',
    icon: 'fi-rr-file-pdf',
    infoText: 'customer.clientProfile.documentsDetailsInfo',
    dataTst: 'DOCUMENTS',
    button: 'add',
    component: profileTabScreens.DocumentsTab,
  },
  {
    path: 'billing-info',
    name: 'billingInfoTab',
    title: 'customer.clientProfile.billingInfo',
    icon: 'fi-rr-file-invoice-dollar',
    infoText: 'customer.clientProfile.billingDetailsInfo',
    dataTst: 'BILLING_INFO',
    button: 'save',
    component: clientProfileScreens.BillingTab,
  },
  {
    path: 'settings',
    name: 'settingsTab',
    title: 'customer.clientProfile.settings',
    icon: 'fi-rr-settings-sliders',
    infoText: 'customer.clientProfile.settingsDetailsInfo',
    dataTst: 'SETTINGS',
    button: 'save',
    component: clientProfileScreens.ClientSettings,
  },
  termsTab,
]
