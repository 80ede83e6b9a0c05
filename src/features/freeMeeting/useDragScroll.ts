import { onBeforeUnmount, ref, type Ref } from 'vue'

/** A hand isn't quite still during a click. */
const slack = 5

/** Lets the mouse pull a row along, as a finger does by itself. */
export function useDragScroll(row: Readonly<Ref<HTMLElement | null>>) {
  const isHeld = ref(false)
  let hasMoved = false
  let start = { x: 0, scroll: 0 }

  function follow({ clientX }: MouseEvent): void {
    hasMoved ||= Math.abs(clientX - start.x) > slack
    if (hasMoved && row.value) row.value.scrollLeft = start.scroll + start.x - clientX
  }

  function release(): void {
    isHeld.value = false
    removeEventListener('mousemove', follow)
    removeEventListener('mouseup', release)
    // After the click that may follow.
    setTimeout(() => (hasMoved = false))
  }
  onBeforeUnmount(release)

  function hold({ clientX }: MouseEvent): void {
    isHeld.value = true
    start = { x: clientX, scroll: row.value?.scrollLeft ?? 0 }
    addEventListener('mousemove', follow)
    addEventListener('mouseup', release)
  }

  /** The end of a drag chooses nothing. */
  const dropClick = (click: Event) => hasMoved && click.stopPropagation()

  return { isHeld, hold, dropClick }
}
