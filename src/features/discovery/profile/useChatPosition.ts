import { useQuasar, type TouchPanValue } from 'quasar'
import { computed, ref, type Ref } from 'vue'

const MARGIN = 18

/** How far from the screen's corner the chat's button has been dragged. */
export function useChatPosition(isOpen: Readonly<Ref<boolean>>) {
  const { screen } = useQuasar()
  const dragged = ref({ x: MARGIN, y: MARGIN })
  const isDragging = ref(false)

  /** The offset is limited, so that the button and the open chat window stay on the screen. */
  const offset = computed(() => {
    const [width, height] = isOpen.value ? [400, 680] : [80, 160]
    const within = (value: number, most: number) => Math.max(MARGIN, Math.min(value, most))
    return [
      within(dragged.value.x, screen.width - width),
      within(dragged.value.y, screen.height - height),
    ] as const
  })

  const drag: TouchPanValue = ({ delta: { x = 0, y = 0 } = {}, isFinal }) => {
    dragged.value = { x: offset.value[0] - x, y: offset.value[1] - y }
    isDragging.value = !isFinal
  }

  return { offset, isDragging, drag }
}
