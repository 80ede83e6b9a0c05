import source from '@/design-system/pictures/figures.svg?raw'
import { figuresIn, withFigures } from '../../vite/drawings'

const figures = figuresIn(source)

/**
 * Draws an SVG picture, in which `scene` can use the app's shared figures. The lower edge is always at y = 265, so a
 * greater `height` adds space at the top.
 */
export const drawScene = (ground: string, scene: string, height = 265): string =>
  withFigures(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${265 - height} 480 ${height}" width="768" height="${height * 1.6}">
      <rect y="${265 - height}" width="480" height="${height}" fill="${ground}"/>${scene}
    </svg>`,
    figures,
  )
