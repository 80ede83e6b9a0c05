import type { UserRoles } from '@/types/user'

/** Who looks at the menus, and on which page. */
export interface Viewer {
  /** The route's name without the prefix of the specialists' copies. */
  routeName: string
  path: string
  isLoggedIn: boolean
  /** Without flags until the user's details arrive. */
  roles: Partial<UserRoles>
  language: string
  medicalDomain: boolean
  businessUnit: string | null
  /** With its currency; empty while it isn't known. */
  credit: string
  unreadMessages: number
  /** Open requests of clients that a specialist may answer. */
  helpRequests: number
  /** The partner company whose sub-site this is. */
  company: string
}

export type Audience = 'visitor' | 'client' | 'specialist' | 'corporateAdmin'

export const isSpecialist = ({ roles }: Viewer) => !!roles.isProvider || !!roles.isAdmin

/** The area decides, as far as the user's roles reach: a specialist among the clients' pages is a client. */
export function audienceOf(viewer: Viewer): Audience {
  const { path, roles, isLoggedIn } = viewer
  if (!isLoggedIn) return 'visitor'
  if (path.startsWith('/provider') && isSpecialist(viewer)) return 'specialist'
  if (path.startsWith('/corporate/admin') && roles.isCustCorporateAdmin) return 'corporateAdmin'
  return 'client'
}
