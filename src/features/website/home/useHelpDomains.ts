/*
 * Combines the back end's categories of help with the home page's own titles, icons and filters.
 * `load` fills the store, and `domains` is computed from it, so the list appears as soon as the
 * categories arrive. `slugOf` searches that same list.
 */
import { computed } from 'vue'
import { rejectIfEmpty } from '@/core/requests/rejectIfEmpty'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import career from './pictures/icons/career.scene.svg'
import finance from './pictures/icons/finance.scene.svg'
import health from './pictures/icons/health.scene.svg'
import medical from './pictures/icons/medical.scene.svg'
import parenting from './pictures/icons/parenting.scene.svg'
import psychotherapy from './pictures/icons/psychotherapy.scene.svg'

/** The home page's title, icon and search filter for each category of help. The keys are the categories' codes. */
const shown: Record<string, { title: string; icon: string; domain: string }> = {
  PSIH_HEALTH: { title: 'psychoterapy', icon: psychotherapy, domain: 'PSIHO' },
  FAM_HEALTH: { title: 'parenting', icon: parenting, domain: 'FAM' },
  PHY_HEALTH: { title: 'medical', icon: medical, domain: 'MEDICAL' },
  HEALTH_IN_PLATE: { title: 'healthAndFitness', icon: health, domain: 'HEALTH' },
  JOB_HEALTH: { title: 'careerAndCoaching', icon: career, domain: 'COACH' },
  FIN_HEALTH: { title: 'financialWellbeing', icon: finance, domain: 'FIN_WELL' },
}

/** Loads the categories of help, such as "Parenting", and adds the home page's titles and icons. */
export function useHelpDomains() {
  const { getters, dispatch } = useStore()
  const categories = computed(() => getters['pemixProducts/categories'].items)

  const load = useLoad(
    async () => {
      // Categories that are already in the store, for example from another page, aren't requested
      // again.
      if (!categories.value.length)
        await rejectIfEmpty(dispatch('pemixProducts/getCategoriesForData', { company: 'Pemix' }))
    },
    { prefetch: true },
  )

  const domains = computed(() =>
    categories.value.flatMap(({ code, slug }) => {
      // A category whose code isn't in `shown` is left out, since `flatMap` drops the empty array.
      // The others keep the order of the store. PHY_HEALTH, for example, becomes an entry with its
      // code and slug, the title key "medical" and the filter "MEDICAL".
      const domain = shown[code]
      return domain ? [{ code, slug, ...domain }] : []
    }),
  )
  // Returns undefined until the categories have loaded, and for codes that the home page doesn't
  // show.
  const slugOf = (code: string) => domains.value.find((domain) => domain.code === code)?.slug

  return { domains, slugOf, load }
}
