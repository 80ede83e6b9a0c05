import { inject, provide, ref, watchEffect, type InjectionKey, type Ref } from 'vue'

/** How the page shows its "Save" or "Add" button, which is outside of the tab. */
type ButtonLook = 'filled' | 'outlined' | 'hidden'

const key: InjectionKey<Ref<ButtonLook>> = Symbol()

/** The page calls this to learn how the open tab wants the "Save" or "Add" button to look. */
export function useTabButtonLook(): Readonly<Ref<ButtonLook>> {
  const look = ref<ButtonLook>('filled')
  provide(key, look)
  return look
}

/** A tab calls this to make the page's "Save" or "Add" button less prominent, or to hide it. */
export function setTabButtonLook(lookNow: () => ButtonLook): void {
  const look = inject(key, ref())
  watchEffect(() => (look.value = lookNow()))
}
