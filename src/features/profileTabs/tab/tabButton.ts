import { inject, provide, ref, watchEffect, type InjectionKey, type Ref } from 'vue'

/** How the page draws Save or Add, which stand outside its tab. */
type ButtonLook = 'filled' | 'outlined' | 'hidden'

const key: InjectionKey<Ref<ButtonLook>> = Symbol()

/** For the page. */
export function useTabButtonLook(): Readonly<Ref<ButtonLook>> {
  const look = ref<ButtonLook>('filled')
  provide(key, look)
  return look
}

/** For a part of the tab that has a button of its own, or wants none. */
export function drawTabButton(lookNow: () => ButtonLook): void {
  const look = inject(key, ref())
  watchEffect(() => (look.value = lookNow()))
}
