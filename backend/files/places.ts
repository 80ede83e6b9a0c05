const heads = ['head-long', 'head-beard', 'head-bun', 'head-short', 'head-curly', 'head-bob']
const hair = ['#4a3428', '#1d1a18', '#a35b2a', '#8f9296']
const skins = ['#f0c3a0', '#8d5a3b', '#f5d3b8', '#c98e62']
const clothes = ['#2e47b0', '#ff569c', '#9e77ed', '#22a06b', '#e8590c']

export const pick = (list: string[], place: number) => list[place % list.length]!

/** The number tells who it is. */
export const person = (number: number, pose: string, place = '', top = pick(clothes, number)) => `
  <g transform="${place}" style="--skin: ${pick(skins, number)}; --hair: ${pick(hair, number * 3)}; --top: ${top}">
    <use href="#${pose}"/><use href="#${pick(heads, number)}"/>
  </g>`

/** Things that float around their middle. */
const thing = (name: string, x: number, y: number, size = 1) =>
  `<use href="#${name}" transform="translate(${x} ${y}) scale(${size})"/>`

const thought = (name: string, x: number, y: number) => `
  <circle cx="${x}" cy="${y}" r="44" fill="#fff"/><circle cx="${x - 42}" cy="${y + 40}" r="8" fill="#fff"/>
  <circle cx="${x - 58}" cy="${y + 54}" r="4" fill="#fff"/>${thing(name, x, y)}`

const floor = '<rect y="236" width="480" height="29" fill="#1d29390d"/>'

/** Where a drawn scene takes place, with the things that it is about. */
export const places = {
  talk: (number, [about = 'heart']) => `${floor}
    <circle cx="240" cy="124" r="100" fill="#fff8"/>
    <use href="#armchair" transform="translate(142 244)"/>${person(number, 'sitting', 'translate(142 82)')}
    <use href="#armchair" transform="translate(358 244) scale(-1 1)" style="--main: #ff569c"/>
    ${person(number + 3, 'sitting', 'translate(358 82) scale(-1 1)')}
    <use href="#plant" x="440" y="244"/>
    <use href="#bubble-left" transform="translate(244 50) scale(1.5)"/>${thing(about, 244, 46, 0.9)}`,

  alone: (number, [about = 'heart']) => `${floor}
    <use href="#lamp" x="92" y="244"/>
    <use href="#armchair" transform="translate(190 244)"/>${person(number, 'sitting', 'translate(190 82)')}
    <use href="#plant" x="410" y="244"/>${thought(about, 320, 82)}`,

  desk: (number, [about = 'clock', other = 'mug']) => `${floor}
    <use href="#window" x="96" y="170"/>
    ${person(number, 'working', 'translate(240 112)')}
    <use href="#desk" transform="translate(240 250)"/><use href="#laptop-back" x="240" y="172"/>
    ${thing(other, 316, 158, 0.7)}${thought(about, 372, 74)}`,

  table: (_, [left = 'mug', middle = 'book', right = 'leaf']) => `
    <circle cx="240" cy="150" r="112" fill="#fff8"/>
    <path d="M0 196h480v69H0z" fill="#e8a878"/><path d="M0 196h480v8H0z" fill="#fff5"/>
    ${thing(left, 116, 158, 1.5)}${thing(middle, 240, 146, 2.1)}${thing(right, 364, 158, 1.5)}`,

  outside: (number, [about = 'heart']) => `
    <use href="#sun" x="400" y="56"/><use href="#cloud" x="92" y="62"/>
    <use href="#hill" transform="translate(110 300) scale(1.2 .8)" style="--main: #aaf0c4"/>
    <use href="#hill" transform="translate(380 312) scale(1.3 .7)" style="--main: #7fdca6"/>
    <use href="#tree" x="70" y="236"/>${person(number, 'waving', 'translate(196 78) scale(.95)')}
    ${person(number + 2, 'standing', 'translate(300 78) scale(.95)')}${thing(about, 250, 30, 0.8)}`,

  mat: (number, [about = 'leaf']) => `${floor}
    <use href="#window" x="104" y="176"/><rect x="150" y="238" width="180" height="10" rx="5" fill="#9e77ed"/>
    ${person(number, 'meditating', 'translate(240 110) scale(1.4)')}
    <use href="#plant" x="412" y="244"/>${thing(about, 356, 88, 1.3)}`,

  surgery: (number, [about = 'stethoscope']) => `${floor}
    <rect x="268" y="6" width="164" height="132" rx="14" fill="#fff"/>${thing(about, 350, 72, 1.35)}
    ${person(number, 'working', 'translate(150 112) scale(1.15)', '#fff')}
    ${thing('stethoscope', 152, 146, 0.9)}
    <use href="#desk" transform="translate(150 262)"/>${thing('clipboard', 222, 150, 0.8)}
    <use href="#plant" x="400" y="244"/>`,

  savings: (number, [about = 'piggy']) => `${floor}
    ${person(number, 'working', 'translate(200 106) scale(1.15)')}
    <use href="#desk" transform="translate(200 256) scale(1.3 1)"/><use href="#coins" x="96" y="178"/>
    ${thought(about, 350, 70)}`,

  kitchen: (number, [about = 'apple']) => `${floor}
    <use href="#window" x="92" y="150"/>
    ${person(number, 'working', 'translate(230 104) scale(1.15)')}
    <path d="M0 178h480v87H0z" fill="#e8a878"/><path d="M0 178h480v8H0z" fill="#fff5"/>
    ${thing('bowl', 230, 176, 1.2)}${thing('mug', 110, 176, 0.9)}${thought(about, 364, 68)}`,

  family: (number, [about = 'heart']) => `${floor}
    <use href="#house" transform="translate(104 244) scale(1.3)"/>
    ${person(number, 'standing', 'translate(232 78) scale(.9)')}${person(number + 3, 'standing', 'translate(340 78) scale(.9)')}
    ${person(number + 7, 'waving', 'translate(286 143) scale(.55)')}${thought(about, 426, 22)}`,
} satisfies Record<string, (number: number, things: string[]) => string>

export type Place = keyof typeof places
