import type { CSSProperties } from 'vue'

export interface BackgroundCircle {
  /** The colour's name, as in the class "bg-<name>". */
  bg: string
  /** In pixels. `width` and `height` override it. */
  diameter?: number
  width?: string
  height?: string
  opacity?: number
  coords?: Pick<CSSProperties, 'top' | 'left' | 'right' | 'bottom' | 'margin'>
}

export function circleStyle({ diameter, width, height, opacity, coords }: BackgroundCircle): CSSProperties {
  const size = diameter ? `${diameter}px` : undefined
  return { opacity: opacity || 0.6, width: width ?? size, height: height ?? size, ...coords }
}
