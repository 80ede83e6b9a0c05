export interface SideMenuItem {
  name: string
  label?: string
  icon?: string
  /** `show: false` hides the item, and `click: false` disables it. */
  show?: boolean
  click?: boolean
  loading?: boolean
  align?: 'left' | 'center' | 'right'
}

/** The menu shows a block for each key that is present. */
export interface SideMenuModel {
  icon?: { name: string; label?: string }
  photo?: { data?: string; click?: boolean }
  actions?: SideMenuItem[]
  /** Sub-menus by the name of an action. The action's button opens its sub-menu instead of emitting `action`. */
  actionsMenu?: Record<string, SideMenuItem[]>
  back?: SideMenuItem
  tabs?: SideMenuItem[]
  /** The name of the current tab. The menu changes it when the user selects another tab. */
  selected?: string
}

/** The default icons of the selected tab and the back link, and the default classes of buttons, sub-menus and tabs. */
export const defaultConfig = {
  iconMenuSelect: 'fi-rr-angle-small-right',
  back: 'fi-rr-angle-small-left',
  actions: 'sm-action-color',
  actionsMenu: 'sm-action-menu',
  tabs: 'sm-tab-color',
}

export type SideMenuConfig = Partial<typeof defaultConfig>

export interface BottomAction extends Omit<SideMenuItem, 'align'> {
  onClick?: () => void
}

export const canShow = ({ show }: SideMenuItem) => show !== false
export const canClick = ({ click }: Pick<SideMenuItem, 'click'>) => click !== false

export const actionAlign = ({ loading, align, icon }: SideMenuItem) =>
  loading ? 'center' : (align ?? (icon ? 'left' : 'center'))
