/** An entry of the administration's menu: a page, or an action. */
export interface AdminMenuTab {
  /** A message key. */
  name: string
  icon: string
  /** What the address begins with while the tab is the current one. */
  selected?: string
  routeTo?: string
  routeName?: string
  /** Shows the mark of unread messages. */
  msgNotification?: boolean
  action?: string
  /** Codes of clinics that don't get it. */
  unavailableActionForClinics?: string[]
}

/** What an administrator may open and do; the back end refuses the rest itself. */
export interface AdminRestriction {
  denyAllPages?: boolean
  /** `routeName` of pages. */
  pagesAllowed?: string[]
  pagesDenied?: string[]
  denyAllActions?: boolean
  actionsAllowed?: string[]
  actionsDenied?: string[]
}
