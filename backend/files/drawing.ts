import source from '@/design-system/pictures/figures.svg?raw'
import { figuresIn, withFigures } from '../../vite/drawings'

const figures = figuresIn(source)

/**
 * Draws a picture from the app's own figures, which `scene` refers to by name. It is 480 wide, with the floor at 265.
 */
export const drawScene = (ground: string, scene: string, height = 265): string =>
  withFigures(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${265 - height} 480 ${height}" width="768" height="${height * 1.6}">
      <rect y="${265 - height}" width="480" height="${height}" fill="${ground}"/>${scene}
    </svg>`,
    figures,
  )
