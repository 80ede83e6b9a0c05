import { inject, provide, ref, watchEffect, type InjectionKey, type Ref } from 'vue'

/** How the page shows its "Save" or "Add" button, which is outside of the tab. */
type ButtonLook = 'filled' | 'outlined' | 'hidden'

const key: InjectionKey<Ref<ButtonLook>> = Symbol()

/** Called by the page, to show its button as the tab wants it. */
export function useTabButtonLook(): Readonly<Ref<ButtonLook>> {
  const look = ref<ButtonLook>('filled')
  provide(key, look)
  return look
}

/** Called by a tab, or a part of it, that has its own button or needs none. */
export function setTabButtonLook(lookNow: () => ButtonLook): void {
  const look = inject(key, ref())
  watchEffect(() => (look.value = lookNow()))
}
