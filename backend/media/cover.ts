import { drawScene } from '../files/drawing'
import { person, pick, thing } from '../files/places'
import type { PlacedEpisode } from './series'

const grounds = ['#c5efff', '#ffe9f3', '#fff0b8', '#d8f8e6', '#e4dbff', '#dfe6ff']

type Scene = (place: number, about: string) => string

/** These drawings are moved down and made smaller, so that they fit into the white circle on a cover. */
const adjustments: Record<string, [down: number, scale: number]> = {
  armchair: [26, 0.4],
  sofa: [22, 0.38],
  clinic: [27, 0.35],
  laptop: [14, 0.6],
}
const placed = (about: string, x: number, y: number, size: number) => {
  const [down, scale] = adjustments[about] ?? [0, 1]
  return thing(about, x, y + down * size, size * scale)
}

const scenes: Record<PlacedEpisode['series']['type'], Scene> = {
  /** Draws the cover of a demo podcast: two people at a table, and a symbol of the topic between them. */
  PODCAST: (place, about) => `
    <use href="#pebble" transform="translate(240 150) scale(1.05 .8)" style="--main: #fff9"/>
    <g transform="translate(142 168) scale(1.35)">${person(place, 'bust')}<use href="#headphones" transform="translate(0 -34) scale(1 .9)"/></g>
    ${person(place * 11 + 3, 'bust', 'translate(338 168) scale(1.35)')}
    <rect y="238" width="480" height="27" fill="#e8a878"/>
    <circle cx="240" cy="160" r="42" fill="#fff"/>${placed(about, 240, 160, 1)}`,
  /** Draws the cover of a demo video: a person in a room, beside a symbol of the topic. */
  WATCH: (place, about) => `
    <use href="#window" transform="translate(318 140)"/>
    <rect y="222" width="480" height="43" fill="#0001"/>
    ${place % 2 ? person(place, 'waving', 'translate(206 66) scale(.95)') : person(place, 'meditating', 'translate(206 118) scale(1.3)')}
    <use href="#plant" x="84" y="244"/>
    <circle cx="414" cy="194" r="44" fill="#fff"/>${placed(about, 414, 194, 1)}`,
  /** Draws the cover of a self-help exercise: a symbol of the topic in front of a landscape. */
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
