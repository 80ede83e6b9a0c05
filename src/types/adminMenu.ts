/** An entry of the administrators' menu, which opens a page or runs an action. */
export interface AdminMenuTab {
  /** Translation key of the label. */
  name: string
  icon: string
  /** Path prefix. The entry is marked as the current one on all pages whose path starts with this prefix. */
  selected?: string
  routeTo?: string
  routeName?: string
  /** The entry shows whether the administrator has unread messages. */
  msgNotification?: boolean
  action?: string
  /** Codes of the clinics whose administrators don't get this entry. */
  unavailableActionForClinics?: string[]
}

/** What an administrator may open and do. The app only hides menu entries; the back end refuses the requests. */
export interface AdminRestriction {
  denyAllPages?: boolean
  /** `routeName`s of the menu entries that the administrator may open. */
  pagesAllowed?: string[]
  pagesDenied?: string[]
  denyAllActions?: boolean
  actionsAllowed?: string[]
  actionsDenied?: string[]
}
