/*
 * Defines the two rows of featured products on the home page. Each list maps product ids to
 * pictures, and `row` adds the colours that belong to the position. The order in which the entries
 * are written is therefore the order on the page.
 */
import type { ShownProduct } from '@/design-system/marketing/product'
import anxiety from './pictures/topics/anxiety.scene.svg'
import burnout from './pictures/topics/burnout.scene.svg'
import depression from './pictures/topics/depression.scene.svg'
import dermatology from './pictures/topics/dermatology.scene.svg'
import diabetes from './pictures/topics/diabetes.scene.svg'
import endocrinology from './pictures/topics/endocrinology.scene.svg'
import panic from './pictures/topics/panic.scene.svg'
import psychiatry from './pictures/topics/psychiatry.scene.svg'
import stress from './pictures/topics/stress.scene.svg'
import womensHealth from './pictures/topics/womensHealth.scene.svg'

type Look = Required<Pick<ShownProduct, 'bg' | 'circleBg'>>

/** A product on the home page, with its picture and colours there. `parentUuid` is the product's id. */
export type Featured = Look & { parentUuid: string; picture: string }

/** The colours of the first to fifth product in a row. */
const looks: Look[] = [
  { bg: '#e6f0f8', circleBg: 'pemix-primary' },
  { bg: '#fdf3f7', circleBg: 'pemix-pink' },
  { bg: '#fff9e2', circleBg: 'pemix-yellow' },
  { bg: '#e7f7fe', circleBg: 'sky-blue' },
  { bg: '#fff9e2', circleBg: 'pemix-yellow' },
]

/**
 * `Object.entries` keeps the written order for these ids, but a key made only of digits could move
 * to the front. `looks` has five entries, so a sixth product would get no colours, and the `!`
 * hides this from the type check.
 */
const row = (pictures: Record<string, string>): Featured[] =>
  Object.entries(pictures).map(([parentUuid, picture], place) => ({ parentUuid, picture, ...looks[place]! }))

/**
 * Stress is second, so it has place 1 and gets "#fdf3f7" with "pemix-pink".
 */
export const psychoEmotionalProducts = row({
  '34U3TcJpuiuhT6AowftUvS': depression,
  '6e924E3uignKV61Pc2xrRj': stress,
  cLTecz7VZbFyqXcfFZgAFQ: anxiety,
  '7REaDxJW2wtytnx7Se2ENh': burnout,
  '41mb9Sq3f8nnT9bL7yDunV': panic,
})

/**
 * The colours start anew here: dermatology looks like depression above.
 */
export const medicalProducts = row({
  fqiRRQ9P7Jy7EvMr2uzzYe: dermatology,
  du6qgboEjDffWiReFpvpqw: endocrinology,
  fPXS38n7m5CbT1vh7rGzbC: psychiatry,
  incigkBMnV8HAqRcW1kvbR: womensHealth,
  '5imTmmjkTRDnazm4fUTCRi': diabetes,
})
