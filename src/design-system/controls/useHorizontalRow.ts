import { onMounted, onUpdated, ref, watch, type Ref } from 'vue'

/**
 * For a row that scrolls sideways and consists of columns of buttons. Only one of the buttons can be reached with Tab,
 * and the arrow keys move between them. So keyboard users can leave even a long row with one key.
 */
export function useHorizontalRow(row: Readonly<Ref<HTMLElement | null>>) {
  const canGoBack = ref(false)
  const canGoOn = ref(false)

  const columns = () =>
    [...(row.value?.children ?? [])].map((column) => [
      ...column.querySelectorAll<HTMLButtonElement>('button:enabled'),
    ])

  function isInSight({ offsetLeft, offsetWidth }: HTMLElement): boolean {
    const middle = offsetLeft + offsetWidth / 2 - row.value!.scrollLeft
    return middle > 0 && middle < row.value!.clientWidth
  }

  function measure(): void {
    if (!row.value) return
    const { scrollLeft, clientWidth, scrollWidth } = row.value
    canGoBack.value = scrollLeft > 1
    canGoOn.value = scrollLeft + clientWidth < scrollWidth - 1

    const buttons = columns().flat()
    const shown = buttons.filter(isInSight)
    const stop =
      shown.find((button) => button === document.activeElement) ??
      shown.find((button) => button.matches('[aria-pressed=true]')) ??
      shown[0]
    for (const button of buttons) button.tabIndex = button === stop ? 0 : -1
  }
  onMounted(measure)
  onUpdated(measure)

  const turn = (pages: number) =>
    row.value?.scrollBy({ left: pages * row.value.clientWidth, behavior: 'smooth' })

  // At the end of the row, the pressed arrow button is disabled and loses the focus. So the focus moves to the other
  // arrow button.
  const otherButton = () => row.value?.parentElement?.querySelector<HTMLElement>(':scope > button:enabled')
  watch([canGoBack, canGoOn], () => document.activeElement?.matches(':disabled') && otherButton()?.focus(), {
    flush: 'post',
  })

  function walk(event: KeyboardEvent): void {
    const filled = columns().filter(({ length }) => length)
    const across = filled.findIndex((column) => column.includes(event.target as HTMLButtonElement))
    const column = filled[across]
    if (!column) return
    const down = column.indexOf(event.target as HTMLButtonElement)
    const beside = (other?: HTMLElement[]) => other?.[Math.min(down, other.length - 1)]
    const ways: Record<string, HTMLElement | undefined> = {
      ArrowLeft: beside(filled[across - 1]),
      ArrowRight: beside(filled[across + 1]),
      ArrowUp: column[down - 1],
      ArrowDown: column[down + 1],
    }
    const next = ways[event.key]
    if (!next) return
    next.focus()
    measure()
    event.preventDefault()
  }

  return { canGoBack, canGoOn, measure, turn, walk }
}
