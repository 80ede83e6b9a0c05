import { nextTick, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { popEsc, registerEsc } from '@/design-system/escStack'

/** The state of the two burger menus. While one is open, the page behind it doesn't scroll. */
export function useBurgerMenus() {
  const route = useRoute()
  const burgerMenuLoggedIn = ref(false)
  const burgerMenuPublic = ref(false)

  function close() {
    burgerMenuLoggedIn.value = burgerMenuPublic.value = false
  }

  watch(
    () => burgerMenuLoggedIn.value || burgerMenuPublic.value,
    (isOpen, _, onCleanup) => {
      if (!isOpen) return
      const page = document.documentElement
      const opener = document.activeElement as HTMLElement | null
      page.classList.add('page-scroll-locked')
      registerEsc(close)
      // This runs when the menu closes, and also when the layout is removed while the menu is open.
      onCleanup(() => {
        page.classList.remove('page-scroll-locked')
        popEsc(close)
        // The button that opened the menu gets the focus back, unless a new page has taken it.
        void nextTick(() => document.activeElement?.closest('main') || opener?.focus({ preventScroll: true }))
      })
    },
  )
  watch(() => route.path, close)

  return { burgerMenuLoggedIn, burgerMenuPublic, close }
}
