import { useHydration } from 'quasar'
import { computed, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'

/** The section that the hash of the page's address names, and a function that shows another one. */
export function useProfileSections(isComplete: () => boolean) {
  const route = useRoute()
  const router = useRouter()

  // Browsers don't send the hash to the server. So the server renders the first section, and hydration must begin with
  // it.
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
