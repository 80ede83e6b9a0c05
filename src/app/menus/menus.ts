import { menuEntries, type EntryName, type MenuEntry } from './menuEntries'
import { audienceOf, type Audience, type Viewer } from './viewer'

export interface Menus {
  /** On wide screens: the header's row of links, and the list that opens from the user's name. */
  header?: EntryName[]
  userMenu?: EntryName[]
  /** On narrow screens: the burger menu, its buttons for signing in, and the bottom bar. */
  burgerMenu?: EntryName[]
  burgerAccount?: EntryName[]
  bottomBar?: EntryName[]
  /** The links on the page `my-health`. */
  myHealth?: EntryName[]
}

/** The last entries of a client's user menu and burger menu. */
const clientAccount: EntryName[] = [
  'becomeSpecialist',
  'specialistDashboard',
  'corporateDashboard',
  'benefits',
  'profile',
  'helpCenter',
  'changePassword',
  'logOut',
]
/** The last entries of a specialist's user menu and burger menu. */
const specialistAccount: EntryName[] = [
  'clientDashboard',
  'benefits',
  'profile',
  'accountStatus',
  'helpRequests',
  'helpCenter',
  'changePassword',
  'logOut',
]

const menus: Record<Audience, Menus> = {
  visitor: {
    header: ['helpStore', 'educationHub', 'tests'],
    userMenu: ['signIn', 'createAccount', 'helpCenter'],
    burgerMenu: ['helpStore', 'educationHub', 'tests', 'helpCenter'],
    burgerAccount: ['signIn', 'createAccount'],
  },
  client: {
    header: ['dashboard', 'helpStore', 'educationHub', 'tests', 'appointments', 'messages'],
    userMenu: ['invoices', 'journal', 'medicalFile', ...clientAccount],
    burgerMenu: ['helpStore', 'educationHub', 'tests', 'invoices', ...clientAccount],
    bottomBar: ['dashboard', 'helpStore', 'appointments', 'myHealth'],
    myHealth: ['journal', 'medicalFile'],
  },
  specialist: {
    header: ['dashboard', 'appointments', 'messages', 'invoices'],
    userMenu: ['customers', 'medicalFile', 'store', ...specialistAccount],
    burgerMenu: ['invoices', 'medicalFile', ...specialistAccount],
    bottomBar: ['dashboard', 'appointments', 'customers', 'store'],
  },
  corporateAdmin: {
    header: ['dashboard', 'news', 'workshops', 'engagement'],
    userMenu: ['clientDashboard', 'changePassword', 'logOut'],
    burgerMenu: ['clientDashboard', 'changePassword', 'logOut'],
    bottomBar: ['dashboard', 'news', 'workshops'],
  },
}

/**
 * Some pages of the website have their own menus instead of those above. The keys are the names of their routes. These
 * pages also have no list of solutions (see `offersSolutions`).
 */
const pageMenus: Partial<Record<string, Menus>> = {
  corporateClients: {
    header: ['ourApproach', 'ourServices', 'ourImpact'],
    userMenu: ['bookACall'],
    burgerMenu: ['ourApproach', 'ourServices', 'ourImpact'],
    burgerAccount: ['bookACall'],
    bottomBar: [],
  },
  organizationalWellbeing: { header: [], userMenu: [], burgerMenu: [], burgerAccount: [], bottomBar: [] },
  veltora: { header: [], burgerMenu: [] },
  trendsReports: { header: [], burgerMenu: [] },
}

export function menuOf(menu: keyof Menus, viewer: Viewer): MenuEntry[] {
  const names = pageMenus[viewer.routeName]?.[menu] ?? menus[audienceOf(viewer)][menu] ?? []
  return names.map((name): MenuEntry => menuEntries[name]).filter(({ onlyIf }) => onlyIf?.(viewer) ?? true)
}

export const offersSolutions = ({ routeName }: Viewer) => !pageMenus[routeName]
export const offersServices = ({ roles, isLoggedIn }: Viewer) => !!roles.isCustomer || !isLoggedIn
