import { ref, watch, type Ref } from 'vue'
import { nextPlace, type HeaderPlace } from './headerReveal'

/**
 * Hides the header when the user scrolls down, and shows it again on scrolling up. While `isWanted` is false, it
 * scrolls with the page.
 */
export function useHeaderReveal(isWanted: Ref<boolean>, header: Ref<{ $el: HTMLElement } | null>) {
  const headerPlace = ref<HeaderPlace>('top')
  let position = 0

  function onScroll(report: { position: number }) {
    headerPlace.value = isWanted.value
      ? nextPlace(headerPlace.value, position, report.position, header.value?.$el.offsetHeight || undefined)
      : 'top'
    position = report.position
  }
  watch(isWanted, (wanted) => wanted || (headerPlace.value = 'top'))

  return { headerPlace, onScroll }
}
