import type { RouteRecordRaw } from 'vue-router'
import { getI18n } from '@/core/sharedInstances'
import { accountScreens } from '@/features/accounts'
import { profileTabScreens } from '@/features/profileTabs'

export interface TabRoute {
  path: string
  name: string
  title: string
  icon: string
  infoText: string
  dataTst: string
  /** The button beside the tab: "save" for the whole tab, "add" for a list whose entries are saved one by one. */
  button: 'save' | 'add' | null
  /** Whether the store keeps unsaved input for the next visit to the tab. */
  keepsChanges?: boolean
  component: () => Promise<unknown>
  props?: Record<string, unknown>
  noScroll?: boolean
}

/** The colours of the tabs' icons, in turn. */
const colors = ['primary', 'secondary', 'brand-2']

/** The tabs' routes. The settings page shows a card for each of them, with the texts and the icon from its `meta`. */
const tabRoutes = (tabs: TabRoute[], namePrefix: string): RouteRecordRaw[] =>
  tabs.map(({ path, name, component, props, title, icon, infoText, ...rest }, index) => ({
    path,
    name: namePrefix + name,
    component,
    props,
    meta: {
      // These are getters, since the language can change while the tabs are open.
      get title() {
        return getI18n().t(title)
      },
      get infoText() {
        return getI18n().t(infoText)
      },
      icon: { name: icon, color: colors[index % colors.length]! },
      ...rest,
    },
  }))

export const profileRoutes = (
  component: TabRoute['component'],
  tabs: TabRoute[],
  namePrefix = '',
): RouteRecordRaw[] => [
  {
    path: 'profile-settings',
    name: `${namePrefix}profile-settings`,
    component,
    meta: {
      get title() {
        return getI18n().t('generic.myProfile')
      },
    },
    children: tabRoutes(tabs, namePrefix),
  },
]

export const myHealthMenu = () => import('../menus/MyHealthMenu.vue')

/** `personalTab` and `termsTab` are the same for clients and specialists. */
export const personalTab: TabRoute = {
  path: 'personal',
  name: 'personalTab',
  title: 'customer.clientProfile.personal',
  icon: 'fi-rr-following',
  infoText: 'customer.clientProfile.personalDetailsInfo',
  dataTst: 'PERSONAL',
  button: 'save',
  keepsChanges: true,
  component: profileTabScreens.PersonalTab,
}

export const termsTab: TabRoute = {
  path: 'terms',
  name: 'termsTab',
  title: 'customer.specialistWizard.pemixTerms',
  icon: 'fi-rr-memo-circle-check',
  infoText: 'customer.clientProfile.termsDetailsInfo',
  dataTst: 'TERMS',
  button: 'save',
  component: accountScreens.TermsAcceptance,
}
