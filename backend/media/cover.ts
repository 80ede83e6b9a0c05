import { drawScene } from '../files/drawing'
import { person, pick } from '../files/places'
import type { PlacedEpisode } from './series'

const grounds = ['#c5efff', '#ffe9f3', '#fff0b8', '#d8f8e6', '#e4dbff', '#dfe6ff']

type Scene = (place: number, about: string) => string

/** Figures that stand on the ground at their own size; the others float around their middle. */
const standing = ['armchair', 'sofa', 'clinic', 'laptop']
const placed = (about: string, x: number, y: number, size: number) => {
  const isStanding = standing.includes(about)
  const scale = isStanding ? size * 0.45 : size
  return `<use href="#${about}" transform="translate(${x} ${isStanding ? y + 22 * size : y}) scale(${scale})"/>`
}

const scenes: Record<PlacedEpisode['series']['type'], Scene> = {
  /** Two people at a table, and what they talk about. */
  PODCAST: (place, about) => `
    <use href="#pebble" transform="translate(240 150) scale(1.05 .8)" style="--main: #fff9"/>
    <g transform="translate(142 168) scale(1.35)">${person(place, 'bust')}<use href="#headphones" transform="translate(0 -34) scale(1 .9)"/></g>
    ${person(place * 7 + 3, 'bust', 'translate(338 168) scale(1.35)')}
    <rect y="238" width="480" height="27" fill="#e8a878"/>
    <circle cx="240" cy="160" r="42" fill="#fff"/>${placed(about, 240, 160, 1)}`,
  /** Somebody shows something, at home. */
  WATCH: (place, about) => `
    <use href="#window" transform="translate(326 150)"/>
    <rect y="222" width="480" height="43" fill="#0001"/>
    ${person(place, place % 2 ? 'waving' : 'meditating', 'translate(206 104) scale(1.1)')}
    <use href="#plant" transform="translate(96 236) scale(1.3)"/>
    <circle cx="396" cy="190" r="44" fill="#fff"/>${placed(about, 396, 190, 1.1)}`,
  /** One thing, in the open. */
  'SELF-HELP': (place, about) => `
    <use href="#sun" transform="translate(${place % 2 ? 84 : 396} 60)"/>
    <use href="#cloud" transform="translate(${place % 2 ? 392 : 92} 74)"/>
    <use href="#hill" transform="translate(120 280) scale(1.3 .8)" style="--main: #aaf0c4"/>
    <use href="#hill" transform="translate(390 300) scale(1.2 .8)" style="--main: #7fdca6"/>
    <circle cx="240" cy="150" r="76" fill="#fff"/>${placed(about, 240, 150, 1.45)}`,
}

export function drawCover({ series, about }: PlacedEpisode, place: number): string {
  return drawScene(pick(grounds, place), scenes[series.type](place, about))
}
