/*
 * Draws an article's cover: the first entry of `cover` selects the place, which receives the
 * others as things.
 */
import { drawScene } from '../files/drawing'
import { pick, places } from '../files/places'
import type { PlacedArticle } from './articles'

const grounds = ['#c5efff', '#ffe3ef', '#fff0b8', '#d3f7e1', '#e9e0ff', '#e8edff']

export function drawCover({ id, cover = ['table'] }: PlacedArticle): string {
  const [place, ...things] = cover
  return drawScene(pick(grounds, id), places[place](id, things))
}
