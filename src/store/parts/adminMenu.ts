/*
 * Defines the entries of the administration menus and filters them by an administrator's
 * restrictions. There are separate lists for general and clinic administrators, each split into
 * pages, which lead to a route, and actions, which carry an action name. `allowedPages` and
 * `allowedActions` bring the matching half of a restriction into one shape, and `allowedBy` then
 * applies it to the list passed in.
 */
import { settings } from '@/core/settings'
import type { AdminMenuTab, AdminRestriction } from '@/types/adminMenu'

/**
 * `routeTo` defaults to `selected`. They differ where a section opens on a subpage: sales is
 * selected by "/sales" but leads to "/sales/appointments".
 */
const page = (name: string, icon: string, selected: string, routeName: string, routeTo = selected) => ({
  name: `admin.menu.${name}`,
  icon,
  selected,
  routeTo,
  routeName,
})
const action = (name: string, icon: string, action: string) => ({ name: `admin.menu.${name}`, icon, action })

/**
 * The filter drops the configured clinic when it is empty, so the list holds just real codes.
 */
const managedClinics = ['dasolin', settings.managedClinic].filter(Boolean)
const addAppointment = action('addAppointment', 'fi-rr-calendar-plus', 'addAppointment')
const enrolment = action('enrolment', 'fi-rr-key', 'enrollment')

export const tabs: AdminMenuTab[] = [
  page('products', 'fi-rr-package', '/products', 'products'),
  page('assessments', 'fi-rr-list-check', '/assessments', 'assessments'),
  page('sales', 'fi-rr-chart-histogram', '/sales', 'sales', '/sales/appointments'),
  page('invoices', 'fi-rr-file-invoice-dollar', '/invoices', 'salesInvoices', '/invoices/specialists'),
  page('specialists', 'fi-rr-book-user', '/manage-specialists', 'manageSpecialists'),
  page('editSpecialist', 'fi-rr-user-pen', '/edit-specialist-profile', 'editSpecialistProfile'),
  { ...page('messages', 'fi-rr-comments', '/messages', 'messages'), msgNotification: true },
  page('engagement', 'fi-rr-comment-sms', '/engagement', 'engagement'),
  page('oldAdmin', 'fi-rr-star', '/old-admin', 'oldAdmin'),
]

export const actionTabs: AdminMenuTab[] = [
  addAppointment,
  action('sendMessage', 'fi-rr-paper-plane', 'sendMessage'),
  enrolment,
  action('importCompanyUsers', 'fi-rr-file-import', 'importCompanyEmployees'),
  action('specCarousel', 'fi-rr-user-gear', 'specCarousel'),
  action('syncTemplates', 'fi-rr-refresh', 'syncTemplates'),
  action('eInvoiceAuth', 'fi-rr-key', 'eInvoiceAuth'),
]

/** The tabs for a clinic's administrator. */
export const clinicTabs: AdminMenuTab[] = [
  { name: 'admin.menu.appointments', icon: 'fi-rr-calendar-lines', routeTo: '/' },
  page('invoices', 'fi-rr-file-invoice-dollar', '/invoices', 'salesInvoices'),
  { name: 'admin.menu.doctorsAndSpecialists', icon: 'fi-rr-book-user', routeTo: '/specialists' },
  {
    name: 'admin.menu.editSpecialist',
    icon: 'fi-rr-user-pen',
    routeTo: '/edit-specialist-profile',
    unavailableActionForClinics: managedClinics,
  },
  {
    name: 'admin.menu.messages',
    icon: 'fi-rr-comment-alt',
    selected: '/messages',
    routeTo: '/messages',
    msgNotification: true,
  },
]

/**
 * The enrolment entry is copied before the clinics are added, because `actionTabs` uses the same
 * object without that limit.
 */
export const clinicActionTabs: AdminMenuTab[] = [
  addAppointment,
  { ...enrolment, unavailableActionForClinics: managedClinics },
]

/**
 * The common shape of the page half and the action half of a restriction.
 */
interface Rule {
  denyAll?: boolean
  allowed?: string[]
  denied?: string[]
}

/** Returns the tabs that a rule allows: all of them if there is no rule (null), none before it has loaded. */
function allowedBy(rule: Rule | null | undefined, tabs: AdminMenuTab[], key: 'routeName' | 'action') {
  // Null and undefined must stay apart here: null shows the whole menu, while undefined hides it
  // until the restriction is known.
  if (rule === null) return tabs
  if (!rule || rule.denyAll) return []
  const { allowed = [], denied = [] } = rule
  // A tab has to be listed as allowed, and a denial wins: with "sales" and "products" allowed and
  // "sales" denied, "products" remains. A missing `allowed` list therefore lets nothing through. A
  // tab without the key is compared as an empty name.
  return tabs.filter(({ [key]: name = '' }) => allowed.includes(name) && !denied.includes(name))
}

type Restriction = AdminRestriction | null | undefined

/**
 * The `&&` hands null and undefined on unchanged, so that `allowedBy` can still tell them apart.
 */
export const allowedPages = (tabs: AdminMenuTab[], restriction: Restriction) =>
  allowedBy(
    restriction && {
      denyAll: restriction.denyAllPages,
      allowed: restriction.pagesAllowed,
      denied: restriction.pagesDenied,
    },
    tabs,
    'routeName',
  )

/**
 * Actions are matched by their `action` name, independently of the pages: denying all pages leaves
 * these as they are.
 */
export const allowedActions = (tabs: AdminMenuTab[], restriction: Restriction) =>
  allowedBy(
    restriction && {
      denyAll: restriction.denyAllActions,
      allowed: restriction.actionsAllowed,
      denied: restriction.actionsDenied,
    },
    tabs,
    'action',
  )
