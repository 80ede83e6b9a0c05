import { inject, provide, ref, watchEffect, type InjectionKey, type Ref } from 'vue'

const key: InjectionKey<Ref<boolean>> = Symbol()

/** For the page: true while a part of its tab wants no Save or Add above it. */
export function useIsButtonHidden(): Readonly<Ref<boolean>> {
  const isHidden = ref(false)
  provide(key, isHidden)
  return isHidden
}

/** For a view that takes the place of a tab's form. */
export function hideTabButton(when: () => boolean): void {
  const isHidden = inject(key, ref(false))
  watchEffect(() => (isHidden.value = when()))
}
