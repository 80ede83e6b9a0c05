import type { UserRoles } from '@/types/user'

/** Who looks at the menus, and on which page. */
export interface Viewer {
  /** The route's name, without the "prov-" that specialists' routes begin with. */
  routeName: string
  path: string
  isLoggedIn: boolean
  /** Empty until the user's details have loaded. */
  roles: Partial<UserRoles>
  language: string
  medicalDomain: boolean
  businessUnit: string | null
  /** The user's credit with its currency, such as "20 RON"; empty until it has loaded. */
  credit: string
  unreadMessages: number
  /** The number of clients' requests for help that the specialist may answer. */
  helpRequests: number
  /** The partner company whose site this is; empty on the main site. */
  company: string
}

export type Audience = 'visitor' | 'client' | 'specialist' | 'corporateAdmin'

/** Administrators and those who run a clinic use the specialists' area, too. */
export const isSpecialist = ({ roles }: Viewer) =>
  !!roles.isProvider || !!roles.isAdmin || !!roles.isCorporateAdmin

/**
 * Decides whose menus the user sees. Specialists see their own menus only under "/provider", and companies'
 * administrators only under "/corporate/admin". On all other pages, both see the client's menus.
 */
export function audienceOf(viewer: Viewer): Audience {
  const { path, roles, isLoggedIn } = viewer
  if (!isLoggedIn) return 'visitor'
  if (path.startsWith('/provider') && isSpecialist(viewer)) return 'specialist'
  if (path.startsWith('/corporate/admin') && roles.isCustCorporateAdmin) return 'corporateAdmin'
  return 'client'
}
