import { useI18n } from 'vue-i18n'
import type { NavigationRequest } from '@/core/navigation/pemixRoute'
import type { ScaleCard } from '@/types/scale'

/** Returns a function that creates the link to a self-assessment test. The code calls such a test a "scale". */
export function useScaleLink() {
  const { t, locale } = useI18n()

  return ({ itemUrl }: ScaleCard): NavigationRequest => {
    const slug = itemUrl.toLowerCase()
    const fullPath = `/${locale.value}/${t('urls.tests')}/${encodeURIComponent(slug)}`
    return { name: 'scale', params: { slug }, fullPath }
  }
}
