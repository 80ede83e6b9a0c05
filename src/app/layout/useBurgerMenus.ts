import { nextTick, ref, shallowRef, watch, type Ref } from 'vue'
import { useRoute } from 'vue-router'
import { popEsc, registerEsc } from '@/design-system/escStack'

/** The two burger menus. Under an open one the page keeps its place and doesn't scroll. */
export function useBurgerMenus(frame: Ref<HTMLElement | null>) {
  const route = useRoute()
  const burgerMenuLoggedIn = ref(false)
  const burgerMenuPublic = ref(false)
  /** While the page stands aside it is cut to the part that was in view. */
  const aside = shallowRef<{ height: string; top: string }>()
  /** The button that opened the menu gets the keyboard back. */
  let opener: HTMLElement | null = null

  function close() {
    burgerMenuLoggedIn.value = burgerMenuPublic.value = false
  }

  watch(burgerMenuLoggedIn, (isOpen) => {
    if (isOpen) aside.value ??= { height: `${frame.value?.offsetHeight}px`, top: `${-window.scrollY}px` }
  })
  watch(
    () => burgerMenuLoggedIn.value || burgerMenuPublic.value,
    (isOpen) => {
      document.documentElement.classList.toggle('page-scroll-locked', isOpen)
      if (isOpen) {
        registerEsc(close)
        opener = document.activeElement as HTMLElement | null
      } else {
        popEsc(close)
        void nextTick(() => opener?.focus({ preventScroll: true }))
      }
    },
  )
  watch(
    () => route.path,
    () => {
      close()
      aside.value = undefined
    },
  )

  return { burgerMenuLoggedIn, burgerMenuPublic, aside, close }
}
