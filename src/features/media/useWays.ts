import { useI18n } from 'vue-i18n'
import { usePemixRoute } from '@/core/navigation/pemixRoute'

/** The three ways into the library, as links: the address that they show, and what a tap does. */
export function useWays() {
  const { locale } = useI18n()
  const pemixRoute = usePemixRoute()
  const way = (path: string, name: string) => ({
    href: `/${locale.value}/${path}`,
    action: () => pemixRoute({ name }),
  })
  return {
    read: way('blog', 'blog'),
    listen: way('education-hub/listen', 'education-hub-listen'),
    watch: way('education-hub/watch', 'education-hub-watch'),
  }
}
