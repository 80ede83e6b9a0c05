export interface SideMenuItem {
  name: string
  label?: string
  icon?: string
  /** It is shown, and can be clicked, unless these are false. */
  show?: boolean
  click?: boolean
  loading?: boolean
  align?: 'left' | 'center' | 'right'
}

/** Each key that the record has brings its block. */
export interface SideMenuModel {
  icon?: { name: string; label?: string }
  photo?: { data?: string; click?: boolean }
  actions?: SideMenuItem[]
  /** By an action's name: its button opens these, and reports nothing itself. */
  actionsMenu?: Record<string, SideMenuItem[]>
  back?: SideMenuItem
  tabs?: SideMenuItem[]
  /** The name of the current tab. The menu writes it. */
  selected?: string
}

/** Two icons, and the classes of buttons, pop-ups and tabs. */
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
