import { ref, watch, type Ref } from 'vue'
import { nextPlace, type HeaderPlace } from './headerReveal'

/** Takes the header out of the reader's way and brings it back on scrolling up, where the page wants that. */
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
