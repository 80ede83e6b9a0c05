import { onBeforeUnmount, ref, type Ref } from 'vue'

/** The mouse may move by this many pixels during a click. A longer distance counts as dragging. */
const slack = 5

/** Lets the user scroll a row by dragging it with the mouse, just like on a touch screen. */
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
    // The timeout waits for the click that follows `mouseup`, since `dropClick` still needs the value.
    setTimeout(() => (hasMoved = false))
  }
  onBeforeUnmount(release)

  function hold({ clientX }: MouseEvent): void {
    isHeld.value = true
    start = { x: clientX, scroll: row.value?.scrollLeft ?? 0 }
    addEventListener('mousemove', follow)
    addEventListener('mouseup', release)
  }

  /** Stops the click at the end of a drag, which would select a chip. */
  const dropClick = (click: Event) => hasMoved && click.stopPropagation()

  return { isHeld, hold, dropClick }
}
