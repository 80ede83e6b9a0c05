import type { ProductSpecialist } from '@/types/product'
import type { SpecialistCard } from '@/types/specialistCard'

const portraits = import.meta.glob<string>('./portraits/*.svg', { eager: true, import: 'default' })

/** Made-up people who fill the grid's free places: name, rating, reviews. */
const fillers = [
  ['Irina Toma', 4.51, 90],
  ['Victor Enache', 4.72, 72],
  ['Dana Oprea', 4.28, 98],
  ['Paul Stan', 4.84, 55],
  ['Mara Neagu', 4.4, 87],
  ['Sorin Lupu', 4.51, 90],
  ['Lia Voicu', 4.36, 82],
  ['Emil Barbu', 4.67, 90],
  ['Ada Mocanu', 4.71, 61],
  ['Horia Sava', 4.53, 93],
] as const

/**
 * The places of the twelve cards. R1 is the first real specialist, and P1 is the first made-up person. The first line
 * is used if there is no real specialist, the second line if there is one, and so on.
 */
const layouts = [
  'P1 P2 P3 P4 P5 P6  P7 P8 P7 P10 P9 P10',
  'P1 P2 P3 P4 P5 P6  P7 P8 R1 P10 P9 P10',
  'P1 P2 P3 P4 P5 P6  P7 P8 R1 R2 P9 P10',
  'P1 P2 P3 R1 P4 P5  P6 P7 R2 R3 P8 P9',
  'P1 P2 R1 R2 P3 P4  P5 P6 R3 R4 P7 P8',
  'P1 P2 R1 R2 R3 P3  P4 P5 R4 R5 P6 P7',
  'P1 R1 R2 R3 R4 P2  P3 P4 R5 R6 P5 P6',
  'P1 R1 R2 R3 R4 R5  P2 P3 R6 R7 P4 P5',
  'R1 R2 R3 R4 R5 R6  P1 P2 R7 R8 P3 P4',
  'R1 R2 R3 R4 R5 R6  P1 P2 R7 R8 R9 P3',
  'R1 R2 R3 R4 R5 R6  P1 R7 R8 R9 R10 P2',
  'R1 R2 R3 R4 R5 R6  R7 R8 R9 R10 R11 P1',
  'R1 R2 R3 R4 R5 R6  R7 R8 R9 R10 R11 R12',
]

function realCard({ name, avatarId, specialty, rating, ratingCount }: ProductSpecialist): SpecialistCard {
  return { name, imgSrc: avatarId, specialityName: specialty, rating, reviews: ratingCount }
}

/** Returns twelve cards. If there are fewer specialists, blurred cards of made-up people fill the grid. */
export function specialistGrid(specialists: ProductSpecialist[]) {
  const anySpeciality = () =>
    specialists[Math.max(0, Math.trunc(Math.random() * specialists.length - 1))]?.specialty
  const fillerCards = fillers.map(([name, rating, reviews], place): SpecialistCard => {
    const img = portraits[`./portraits/${place + 1}.svg`]
    return { name, img, rating, reviews, specialityName: anySpeciality() }
  })
  const realCards = specialists.slice(0, 12).map(realCard)

  return layouts[realCards.length]!.split(/ +/).map((entry) => {
    const isFiller = entry.startsWith('P')
    return { isFiller, card: (isFiller ? fillerCards : realCards)[Number(entry.slice(1)) - 1]! }
  })
}
