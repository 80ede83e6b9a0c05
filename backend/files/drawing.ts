import source from '@/design-system/pictures/figures.svg?raw'
import { figuresIn, withFigures } from '../../vite/drawings'

const figures = figuresIn(source)

/** A picture of 480 by 265 that places the app's own figures by name, as its drawings do. */
export const drawScene = (scene: string): string =>
  withFigures(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 265" width="768" height="424">${scene}</svg>`,
    figures,
  )
