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

  // After Back on the website, the router returns to the user's place in the page. Until the profile has loaded, this
  // makes the page tall enough for that.
  const { scroll } = router.options.history.state as { scroll?: { top: number } | null }
  const returnsToPlace = isWebsite && isHydrated.value && !!scroll
  const loadingStyle = computed(() =>
    returnsToPlace && !isComplete()
      ? { minHeight: `calc(${scroll.top}px + 100vh)`, overflowAnchor: 'none' as const }
      : undefined,
  )

  // Until the profile is complete, the user may have begun to scroll, and then stays where she is.
  function returnToSection() {
    if (section.value !== '#overview' && !window.scrollY) scrollToSection()
  }
  // On a page from the server, the browser has scrolled to the section already. It finds none if a mail has added
  // "?utm_…" to the hash.
  if (isHydrated.value ? !returnsToPlace : route.hash.includes('?'))
    watch(isComplete, returnToSection, { once: true, flush: 'post' })

  return { section, showSection, loadingStyle }
}
