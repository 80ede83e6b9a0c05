import { useI18n } from 'vue-i18n'
import type { NavigationRequest } from '@/core/navigation/pemixRoute'
import type { ScaleCard } from '@/types/scale'

/** Returns a function that tells where the card of a test leads. */
export function useScaleLink() {
  const { t, locale } = useI18n()

  return ({ itemUrl }: ScaleCard): NavigationRequest => {
    const slug = itemUrl.toLowerCase()
    const fullPath = `/${locale.value}/${t('urls.tests')}/${encodeURIComponent(slug)}`
    return { name: 'scale', params: { slug }, fullPath }
  }
}
