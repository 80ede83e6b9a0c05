/**
 * Composes the SVG markup of the demo pictures from shared figures, which are referenced by their
 * ids. Each scene in `places` takes a number, from which `person` derives the looks of its people,
 * and a list of figure names for its free spots, with defaults for those left out. Scenes are
 * fragments without an `<svg>` around them, laid out for the 480 wide area with its lower edge at
 * y = 265 that `drawScene` provides. Nothing is random, so the same arguments give the same
 * picture.
 */
const heads = ['head-long', 'head-beard', 'head-bun', 'head-short', 'head-curly', 'head-bob']
/**
 * Five colours share no factor with the six heads and seven looks, so a full combination returns
 * only after 5 × 6 × 7 = 210 numbers. Another length would change who wears what.
 */
const clothes = ['#2e47b0', '#ff569c', '#9e77ed', '#22a06b', '#e8590c']
/**
 * The skin and hair colours of the people in the demo pictures. There are seven pairs for six heads. With six pairs,
 * each head would always get the same colours.
 */
const looks = [
  ['#f0c3a0', '#4a3428'],
  ['#8d5a3b', '#1d1a18'],
  ['#f5d3b8', '#a35b2a'],
  ['#c98e62', '#1d1a18'],
  ['#f0c3a0', '#8f9296'],
  ['#e0ac83', '#4a3428'],
  ['#8d5a3b', '#33231b'],
] as const

/**
 * Starts again at the list's end: place 8 in the six heads gives index 2, "head-bun". The place
 * must be a whole number from 0 up and the list must not be empty, because the `!` checks nothing
 * at run time.
 */
export const pick = <T>(list: readonly T[], place: number) => list[place % list.length]!

/** Draws a person. The same number always results in the same head and colours. */
export function person(
  number: number,
  pose: string,
  place = '',
  own: { top?: string; head?: string; hair?: string } = {},
) {
  const [skin, ownHair] = pick(looks, number)
  // A default applies only where `own` lacks the key, so a scene can fix the head and hair and
  // still get clothes by number. The skin always follows the number.
  const { top = pick(clothes, number), head = pick(heads, number), hair = ownHair } = own
  // Custom properties are inherited by the content of `<use>`, so one shared figure can appear in
  // many colours. The head follows the pose in order to be painted over it.
  return `
  <g transform="${place}" style="--skin: ${skin}; --hair: ${hair}; --top: ${top}">
    <use href="#${pose}"/><use href="#${head}"/>
  </g>`
}

/** SVG figures that are drawn smaller or larger than others. `evenly` scales them, so that all look equally large. */
const small = ['heart', 'check', 'star', 'coin', 'snowflake']
const large = [
  ...['book', 'bubble-right', 'calendar', 'chart', 'clipboard', 'document', 'gift', 'overcast', 'piggy'],
  ...['pulse', 'sun', 'tag', 'talk', 'team'],
]
/**
 * A name in neither list keeps its size. The factor is multiplied by the caller's `size`: a "book"
 * at 2.1 is drawn at 2.1 × 0.8 = 1.68.
 */
const evenly = (name: string) => (small.includes(name) ? 1.35 : large.includes(name) ? 0.8 : 1)

/** Draws the SVG figure `name`, such as "heart", with its centre at `x` and `y`. */
export const thing = (name: string, x: number, y: number, size = 1) =>
  `<use href="#${name}" transform="translate(${x} ${y}) scale(${size * evenly(name)})"/>`

/**
 * Puts a figure into a white bubble, with two smaller circles trailing off to the lower left, so
 * the thinker belongs on that side. The figure comes last, or the bubble would cover it.
 */
const thought = (name: string, x: number, y: number) => `
  <circle cx="${x}" cy="${y}" r="44" fill="#fff"/><circle cx="${x - 51}" cy="${y + 20}" r="7" fill="#fff"/>
  <circle cx="${x - 65}" cy="${y + 28}" r="4" fill="#fff"/>${thing(name, x, y)}`

/**
 * A faint strip from y = 236 down to the lower edge at 265. The last two digits of the colour are
 * its opacity, 13 of 255.
 */
const floor = '<rect y="236" width="480" height="29" fill="#1d29390d"/>'

/** Scenes for the pictures of the demo articles and products. */
export const places = {
  // Adding 3 gives the second person another head, another pair of colours and other clothes,
  // because 3 is no multiple of 6, 7 or 5. The negative scale mirrors that person and the
  // armchair.
  talk: (number, [about = 'heart']) => `${floor}
    <circle cx="230" cy="124" r="100" fill="#fff8"/>
    <use href="#armchair" transform="translate(126 244)"/>${person(number, 'sitting', 'translate(126 82)')}
    <use href="#armchair" transform="translate(338 244) scale(-1 1)" style="--main: #7fdcf5"/>
    ${person(number + 3, 'sitting', 'translate(338 82) scale(-1 1)')}
    <use href="#plant" transform="translate(428 244) scale(.9)"/>
    <use href="#bubble-left" transform="translate(232 50) scale(1.5)"/>${thing(about, 232, 47, 0.9)}`,

  alone: (number, [about = 'heart']) => `${floor}
    <use href="#lamp" x="92" y="244"/>
    <use href="#armchair" transform="translate(190 244)"/>${person(number, 'sitting', 'translate(190 82)')}
    <use href="#plant" x="410" y="244"/>${thought(about, 320, 66)}`,

  desk: (number, [about = 'clock', other = 'mug']) => `${floor}
    <use href="#window" x="96" y="170"/>
    ${person(number, 'working', 'translate(240 112)')}
    <use href="#desk" transform="translate(240 250)"/><use href="#laptop-back" x="240" y="172"/>
    ${thing(other, 316, 157, 0.7)}${thought(about, 372, 70)}`,

  // This scene has no people, so the number makes no difference.
  table: (_, [left = 'mug', middle = 'book', right = 'leaf']) => `
    <circle cx="240" cy="150" r="112" fill="#fff8"/>
    <path d="M0 196h480v69H0z" fill="#e8a878"/><path d="M0 196h480v8H0z" fill="#fff5"/>
    ${thing(left, 104, 172, 1.5)}${thing(middle, 240, 158, 2.1)}${thing(right, 376, 172, 1.5)}`,

  outside: (number, [about = 'heart']) => `
    <use href="#sun" x="416" y="56"/><use href="#cloud" x="78" y="62"/>
    <use href="#hill" transform="translate(110 300) scale(1.2 .8)" style="--main: #aaf0c4"/>
    <use href="#hill" transform="translate(380 312) scale(1.3 .7)" style="--main: #7fdca6"/>
    <use href="#tree" x="62" y="236"/>${person(number, 'waving', 'translate(176 78) scale(.95)')}
    ${person(number + 2, 'standing', 'translate(318 78) scale(.95)')}${thing(about, 246, 34, 0.8)}`,

  mat: (number, [about = 'leaf']) => `${floor}
    <use href="#window" x="86" y="170"/><rect x="120" y="234" width="240" height="12" rx="6" fill="#9e77ed"/>
    ${person(number, 'meditating', 'translate(240 110) scale(1.4)')}
    <use href="#plant" x="420" y="244"/>${thought(about, 372, 64)}`,

  // The white top replaces the colour that the number would give. The desk is drawn after the
  // person, so that it stands in front.
  surgery: (number, [about = 'stethoscope']) => `${floor}
    <rect x="268" y="2" width="164" height="126" rx="14" fill="#fff"/>${thing(about, 350, 65, 1.35)}
    ${person(number, 'working', 'translate(150 100) scale(1.15)', { top: '#fff' })}
    ${thing('stethoscope', 152, 134, 0.9)}
    <use href="#desk" transform="translate(150 250)"/>${thing('clipboard', 222, 138)}
    <use href="#plant" x="400" y="244"/>`,

  savings: (number, [about = 'piggy']) => `${floor}
    ${person(number, 'working', 'translate(200 106) scale(1.15)')}
    <use href="#desk" transform="translate(200 250) scale(1.3 .92)"/><use href="#coins" x="96" y="178"/>
    ${thought(about, 350, 66)}`,

  kitchen: (number, [about = 'apple']) => `${floor}
    <use href="#window" x="92" y="140"/>
    ${person(number, 'working', 'translate(230 104) scale(1.15)')}
    <path d="M0 178h480v87H0z" fill="#e8a878"/><path d="M0 178h480v8H0z" fill="#fff5"/>
    ${thing('bowl', 230, 176, 1.2)}${thing('mug', 110, 182, 0.9)}${thought(about, 364, 66)}`,

  // There are seven looks, so `number + 7` gives the smallest person the same skin as the first
  // one. Head and hair are fixed, and only the clothes still vary by number.
  family: (number, [about = 'heart']) => `${floor}
    <use href="#house" transform="translate(94 244) scale(1.15)"/>
    ${person(number, 'standing', 'translate(214 78) scale(.9)')}${person(number + 3, 'standing', 'translate(322 78) scale(.9)')}
    ${person(number + 7, 'waving', 'translate(268 143) scale(.55)', { head: 'head-curly', hair: '#4a3428' })}${thought(about, 418, 50)}`,
} satisfies Record<string, (number: number, things: string[]) => string>

/**
 * `satisfies` checks the scenes without widening their keys, so this is a union of the exact names
 * and grows with each new scene.
 */
export type Place = keyof typeof places
