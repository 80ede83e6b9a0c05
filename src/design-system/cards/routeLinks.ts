import { computed } from 'vue'
import { useI18n } from 'vue-i18n'
import { linkAddress, loadPage } from '@/core/navigation/navigation'
import { usePemixRoute, type NavigationRequest } from '@/core/navigation/pemixRoute'

/** Returns a function that creates a card's link to a route: its `href`, and the `action` that runs on a click. */
export function useRouteLinks() {
  const { locale } = useI18n()
  const pemixRoute = usePemixRoute()
  return (name: string, path = name) => ({
    href: `/${locale.value}/${path}`,
    action: () => pemixRoute({ name }),
  })
}

/** The link to a card's item, which can be a path, a full URL or a route, as its `href` and `action`. */
export function useItemLink(target: () => string | NavigationRequest) {
  const pemixRoute = usePemixRoute()
  const request = computed((): NavigationRequest => {
    const item = target()
    return typeof item === 'string' ? { toPath: item } : item
  })
  const address = computed(() => request.value.toPath ?? request.value.fullPath)

  return {
    href: computed(() => linkAddress(address.value)),
    action() {
      if (address.value?.includes('://')) loadPage(address.value)
      else pemixRoute(request.value)
    },
  }
}

/** The links to the articles, the podcasts and the videos. */
export function useLibraryLinks() {
  const leadsTo = useRouteLinks()
  return {
    read: leadsTo('blog'),
    listen: leadsTo('education-hub-listen', 'education-hub/listen'),
    watch: leadsTo('education-hub-watch', 'education-hub/watch'),
  }
}
