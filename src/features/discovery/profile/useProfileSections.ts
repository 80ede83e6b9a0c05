import { useHydration } from 'quasar'
import { computed, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { isWebsite } from '@/core/build'

/** Returns the section that the URL's hash names, and a function that shows another section. */
export function useProfileSections(isComplete: () => boolean) {
  const route = useRoute()
  const router = useRouter()

  // The server doesn't get the URL's hash and renders the first section. So hydration must begin with that section,
  // too.
  const { isHydrated } = useHydration()
  const section = computed(() => (isHydrated.value && route.hash.replace(/\?.*/, '')) || '#overview')
  const scrollToSection = () => document.getElementById(section.value.slice(1))?.scrollIntoView()

  async function showSection(hash: string) {
    await router.replace({ hash, query: route.query })
    scrollToSection()
  }

  function returnToSection() {
    // After Back, the page was too short at first to scroll to the user's last place. She may have read on since then.
    const { scroll } = router.options.history.state as { scroll?: { top: number } | null }
    if (isWebsite && scroll) window.scrollTo({ top: Math.max(scroll.top, window.scrollY) })
    else if (section.value !== '#overview') scrollToSection()
  }
  // On a page from the server, the browser has scrolled to the section already.
  if (isHydrated.value) watch(isComplete, returnToSection, { once: true, flush: 'post' })

  return { section, showSection }
}
