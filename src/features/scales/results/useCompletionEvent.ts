/*
 * Sends one event when the component is mounted, after finding out the user's company.
 */
import { onMounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { pushDataLayerEvent } from '@/core/analytics/dataLayer'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

/** Tells the tag manager that a test was finished, and to which company the user belongs. */
export function useCompletionEvent(): void {
  const { getters, dispatch } = useStore()
  const { locale } = useI18n()
  const route = useRoute()

  async function clientCompany(): Promise<string> {
    if (!getters['userInfo/isLoggedIn']) return 'notLogged'
    // The stores are read only after this, since the getter relies on the loaded user data.
    await dispatch('userInfo/getUserInfo')
    return getters['userInfo/userAvailableStores']?.[0]?.code ?? 'pemix'
  }

  onMounted(async () => {
    const event = 'assessmentCompleted'
    // Title and language are taken before the wait, so a later change of route or language doesn't
    // affect them.
    const record = { event, assessmentTitle: route.params.slug, language: locale.value }
    try {
      pushDataLayerEvent(event, { ...record, clientCompany: await clientCompany() })
    } catch (error) {
      // If the user data can't be loaded, no event is sent, and the page carries on.
      logFailure(error)
    }
  })
}
