import { useI18n } from 'vue-i18n'
import { usePemixRoute } from '@/core/navigation/pemixRoute'

/** Returns a function that creates a card's link to a route: its `href`, and the `action` that runs on a click. */
export function useRouteLinks() {
  const { locale } = useI18n()
  const pemixRoute = usePemixRoute()
  return (name: string, path = name) => ({
    href: `/${locale.value}/${path}`,
    action: () => pemixRoute({ name }),
  })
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
