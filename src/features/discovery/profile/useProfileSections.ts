import { useHydration } from 'quasar'
import { computed, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'

/** The section of the profile that the address names, and the way to another. */
export function useProfileSections(isComplete: () => boolean) {
  const route = useRoute()
  const router = useRouter()

  // A browser doesn't send the hash to the website's server.
  const { isHydrated } = useHydration()
  const section = computed(() => (isHydrated.value && route.hash.replace(/\?.*/, '')) || '#overview')
  const scrollToSection = () => document.getElementById(section.value.slice(1))?.scrollIntoView()

  async function showSection(hash: string) {
    await router.replace({ hash, query: route.query })
    scrollToSection()
  }

  function returnToSection() {
    if (section.value !== '#overview') scrollToSection()
  }
  watch(isComplete, returnToSection, { once: true, flush: 'post' })

  return { section, showSection }
}
