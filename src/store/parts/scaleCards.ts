import type { ScaleCard } from '@/types/scale'
import { inOrderOf } from './fixedOrder'

/** A scale (a self-assessment test), as the back end lists it. */
export interface ListedScale {
  id: number | string
  code: string
  name: string
  slug?: string
  content?: string
  /** The name of one of the app's own pictures, or a picture's address. */
  photo?: string
  imageAlt?: string
  metaDescription?: string
  duration?: number
  questionCount?: number
}

const folder = '../../design-system/images/scales/'
const pictures = import.meta.glob<string>('../../design-system/images/scales/*', {
  eager: true,
  import: 'default',
  query: '?url',
})

const displayOrder = ['VELTORA', 'CFPB', 'WHOQOL', 'BURNOUT', 'HADS', 'DASS', 'PHQ9', 'INSOMNIA']

export function scalePicture(photo: string): string {
  const name = folder + photo.toLowerCase()
  const picture = pictures[`${name}.jpg`] ?? pictures[`${name}.png`]
  if (!picture) console.warn(`The app has no picture of its own for the scale "${photo}"`)
  return picture ?? photo
}

/** Returns a scale's slug for URLs. The back end may leave out the slug only for the scale "Veltora". */
export const scaleSlug = ({ slug }: Pick<ListedScale, 'slug'>) => slug || 'veltora'

const toCard = (scale: ListedScale): ScaleCard => ({
  title: scale.name,
  id: scale.id,
  code: scale.code,
  content: scale.content,
  image: { src: scale.photo && scalePicture(scale.photo), alt: scale.imageAlt },
  itemUrl: scaleSlug(scale),
  meta: scale.metaDescription,
  duration: scale.duration,
  questionCount: scale.questionCount,
})

export const toScaleCards = (scales: ListedScale[]) => inOrderOf(displayOrder, scales.map(toCard))
