import { computed, onMounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute, useRouter } from 'vue-router'
import { config } from '@/core/config'
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { goToWebsite, storedRole } from '@/core/navigation/navigation'
import { isPublicPage } from '@/core/navigation/page'
import { nameInOwnArea, usePemixRoute } from '@/core/navigation/pemixRoute'
import { useStore } from '@/store'
import { refreshUser } from '@/store/refreshUser'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import type { MenuEntry } from './menuEntries'
import { menuOf, offersServices, offersSolutions, type Menus } from './menus'
import { isSpecialist, type Viewer } from './viewer'
import { services, solutions, type WebsiteLink } from './websiteLinks'

/** A menu entry with translated texts, ready to be rendered. */
export interface MenuItem extends Pick<
  MenuEntry,
  'icon' | 'bg' | 'id' | 'dataTst' | 'class' | 'separatorTop' | 'separatorBottom'
> {
  label: string
  description?: string
  /** The address for opening the link in a new tab. A normal click calls `action`. */
  href?: string
  action: () => void
  /** Whether the entry leads to the current page. */
  active?: boolean
  /** The number of unread messages; undefined if there are none. */
  count?: number
  children?: MenuItem[]
}

/**
 * Returns the entries of all menus for the current user and page. `isMobile` selects the main menu and the user menu of
 * narrow screens.
 */
export function useMenuModel(isMobile = false) {
  const translator = useI18n()
  const store = useStore()
  const { getters } = store
  const route = useRoute()
  const router = useRouter()
  const pemixRoute = usePemixRoute()
  const company = getCurrentCompany().name

  const viewer = computed<Viewer>(() => ({
    company,
    routeName: String(route.name ?? '').replace('prov-', ''),
    path: route.path,
    isLoggedIn: !!getters['userInfo/isLoggedIn'],
    // Only the role that was saved at login is sure to tell whether the user runs a clinic.
    roles: { ...storedRole(), ...getters['userInfo/userRole'] },
    language: getters['userInfo/userLang'],
    medicalDomain: getters['userInfo/getSpecialistMedicalDomain'],
    businessUnit: getters['userInfo/businessUnit'],
    credit: getters['userCredits/creditText'],
    unreadMessages: getters['userInfo/newMessages'],
    helpRequests: getters['proactiveSearch/proNotifications'].length,
  }))

  function addressOf(routeName: string): string | undefined {
    const name = nameInOwnArea(routeName)
    return router.hasRoute(name) ? router.resolve({ name }).href : undefined
  }

  /** Returns the name of the route that a menu entry opens. On public pages, some routes have another name. */
  function ownRoute(target?: string): string | undefined {
    if (!target || !isPublicPage()) return target
    // On public pages, the user's home page is called "dashboard", because "index" is the website's home page.
    const name = target === 'index' ? 'dashboard' : target
    return isSpecialist(viewer.value) && router.hasRoute(`prov-${name}`) ? `prov-${name}` : name
  }

  function toItem({ amount, route: target, alsoActiveOn = [], does, ...entry }: MenuEntry): MenuItem {
    const name = ownRoute(target)
    const label = translator.t(entry.label)
    return {
      ...entry,
      label: `${label} ${amount?.(viewer.value) ?? ''}`.trim(),
      description: entry.description && translator.t(entry.description),
      href: name ? addressOf(name) : entry.href?.(),
      action: () => (does ? does(isMobile) : pemixRoute({ name })),
      active: [name, ...alsoActiveOn].includes(viewer.value.routeName),
      count: entry.count?.(viewer.value) || undefined,
    }
  }

  const toWebsiteItem = ({ path, ...link }: WebsiteLink): MenuItem => ({
    ...link,
    label: translator.t(link.label),
    description: link.description && translator.t(link.description),
    href: path && config.WEBSITE_BASE_PATH + path,
    // A partner's site lacks most of these pages, so there the link leads to the main website.
    action: () => (company ? goToWebsite(path ?? '') : pemixRoute({ location: 'website', toPath: path })),
    children: link.children?.map(toWebsiteItem),
  })

  const items = (menu: keyof Menus) => computed(() => menuOf(menu, viewer.value).map(toItem))

  onMounted(() => afterFirstPaint(() => refreshUser(store)))

  return {
    addressOf,
    computedMainMenu: items(isMobile ? 'burgerMenu' : 'header'),
    computedUserMenu: items(isMobile ? 'burgerAccount' : 'userMenu'),
    computeMobileFooter: items('bottomBar'),
    computeMyHealthMenu: items('myHealth'),
    pemixSolutionsItems: computed(() =>
      offersSolutions(viewer.value) ? solutions(translator).map(toWebsiteItem) : [],
    ),
    pemixServicesItems: computed(() =>
      offersServices(viewer.value) ? services(translator).map(toWebsiteItem) : [],
    ),
  }
}
