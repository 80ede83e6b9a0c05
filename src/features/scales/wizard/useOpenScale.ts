import { computed, onBeforeUnmount } from 'vue'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { useStore } from '@/store'
import type { ScaleInfo } from '@/types/scale'

/** The props that name a test. They come from the page's URL. */
export interface ScaleAddress {
  scaleSlug: string
  /** A query such as "?campaign=…", which is added to every request. */
  scaleParam?: string
  /** The route for questions and results, if it isn't the usual one. */
  routeName?: string
  isCampaign?: boolean
}

/** Loads a test into the store, and clears it when the page closes. */
export function useOpenScale(address: ScaleAddress) {
  const { state, getters, commit, dispatch } = useStore()
  const isLoggedIn = computed(() => !!getters['userInfo/isLoggedIn'])
  const needsLogin = computed(
    () => !!state.assessment.scaleInfo.requiresLoginBeforeResults && !isLoggedIn.value,
  )

  /** Loads the test's description. `loadMore` loads the questions or the result at the same time. */
  async function open(loadMore: () => unknown): Promise<ScaleInfo> {
    clear()
    commit('assessment/setSelectedScale', address.scaleSlug)
    const [info] = await Promise.all([
      dispatch('assessment/requestScaleInfo', { param: address.scaleParam }),
      loadMore(),
    ])
    return info
  }

  /** Also makes the store ignore replies that are still to come. */
  function clear(): void {
    commit('assessment/resetScaleAnswers')
    commit('assessment/resetScaleActions')
    commit('assessment/resetSelectedScale')
    commit('assessment/resetScaleInfo')
    commit('assessment/setScale', [])
  }

  onBeforeUnmount(() => {
    loadingOverlay.hide()
    clear()
  })

  return { open, isLoggedIn, needsLogin }
}
