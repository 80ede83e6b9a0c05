import { useQuasar } from 'quasar'
import { computed, nextTick, ref, watch, type CSSProperties } from 'vue'

export interface FrameSettings {
  minimizable?: boolean
  minimized?: boolean
  /** Shows the chat on top of the page. `dimensions` and `position` change its size and place. */
  floating?: boolean
  dimensions?: Pick<CSSProperties, 'height' | 'width' | 'minHeight' | 'minWidth'>
  position?: Pick<CSSProperties, 'top' | 'right' | 'bottom' | 'left'>
  /** Places the floating chat relative to a floating button, not to the screen. */
  displayInFab?: boolean
}

/**
 * Provides the classes and styles for the chat's place and size, and whether it is expanded or reduced to its header.
 */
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
    // Keeps the chat above the bar at the bottom of small screens.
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
