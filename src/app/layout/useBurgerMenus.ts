import { nextTick, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { popEsc, registerEsc } from '@/design-system/escStack'

/** The two burger menus. Under an open one the page keeps its place and doesn't scroll. */
export function useBurgerMenus() {
  const route = useRoute()
  const burgerMenuLoggedIn = ref(false)
  const burgerMenuPublic = ref(false)
  /** The button that opened the menu gets the keyboard back, unless a new page has it already. */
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
