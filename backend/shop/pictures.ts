import { drawScene } from '../files/drawing'
import { places, type Place } from '../files/places'

export interface Drawing {
  place: Place
  /** The symbol in the picture, such as "heart". */
  about: string
  ground: string
}

export const draw = ({ place, about, ground }: Drawing, number: number) =>
  drawScene(ground, places[place](number, [about]), 300)
