import { ref, watch, type Ref } from 'vue'
import { nextPlace, type HeaderPlace } from './headerReveal'

/**
 * Hides the header when the user scrolls down, and shows it when they scroll up. If `isEnabled` is false, the header
 * just scrolls with the page.
 */
export function useHeaderReveal(isEnabled: Ref<boolean>, header: Ref<{ $el: HTMLElement } | null>) {
  const headerPlace = ref<HeaderPlace>('top')
  let position = 0

  function onScroll(report: { position: number }) {
    headerPlace.value = isEnabled.value
      ? nextPlace(headerPlace.value, position, report.position, header.value?.$el.offsetHeight || undefined)
      : 'top'
    position = report.position
  }
  watch(isEnabled, (enabled) => enabled || (headerPlace.value = 'top'))

  return { headerPlace, onScroll }
}
