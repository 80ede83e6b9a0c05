import { nextTick, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { popEsc, registerEsc } from '@/design-system/escStack'

/** The state of the two burger menus. While one is open, the page behind it doesn't scroll. */
export function useBurgerMenus() {
  const route = useRoute()
  const burgerMenuLoggedIn = ref(false)
  const burgerMenuPublic = ref(false)
  /** The button that opened the menu. It gets the focus back, unless a new page has taken it. */
  let opener: HTMLElement | null = null

  function close() {
    burgerMenuLoggedIn.value = burgerMenuPublic.value = false
  }

  watch(
    () => burgerMenuLoggedIn.value || burgerMenuPublic.value,
    (isOpen) => {
      document.documentElement.classList.toggle('page-scroll-locked', isOpen)
      if (isOpen) {
        registerEsc(close)
        opener = document.activeElement as HTMLElement | null
      } else {
        popEsc(close)
        void nextTick(() => document.activeElement?.closest('main') || opener?.focus({ preventScroll: true }))
      }
    },
  )
  watch(() => route.path, close)

  return { burgerMenuLoggedIn, burgerMenuPublic, close }
}
