import { useQuasar } from 'quasar'
import { computed, nextTick, ref, watch, type CSSProperties } from 'vue'

export interface FrameSettings {
  minimizable?: boolean
  minimized?: boolean
  /** Lies over the page; `dimensions` and `position` change its size and place. */
  floating?: boolean
  dimensions?: Pick<CSSProperties, 'height' | 'width' | 'minHeight' | 'minWidth'>
  position?: Pick<CSSProperties, 'top' | 'right' | 'bottom' | 'left'>
  /** Floats within a floating button, not within the screen. */
  displayInFab?: boolean
}

/** Where the window lies, and whether it shows more than its header. */
export function useWindowFrame(settings: FrameSettings, focus: () => void) {
  const { screen } = useQuasar()

  const isExpanded = ref(!settings.minimized)
  watch(
    () => settings.minimized,
    (isMinimized) => (isExpanded.value = !isMinimized),
  )

  function expand() {
    isExpanded.value = true
    void nextTick(focus)
  }
  const collapse = () => (isExpanded.value = false)
  const toggle = () => (isExpanded.value ? collapse() : expand())

  const frame = computed(() => {
    const { floating, displayInFab, dimensions, position } = settings
    // Clear of the bar at the screen's foot.
    const bottom = screen.lt.md && !displayInFab ? '63px' : 0
    return {
      class: {
        'pemix-chat--floating': floating,
        'pemix-chat--in-fab': displayInFab,
        'pemix-chat--collapsed': !isExpanded.value,
      },
      style: floating ? { bottom, ...dimensions, ...position } : undefined,
    }
  })

  return { frame, isExpanded, expand, collapse, toggle }
}
