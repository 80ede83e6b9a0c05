import { settings } from '@/core/settings'
import { websitePage } from '../kit/links'

export interface BoardCard {
  /** The title on the card, such as "Trei respirații" (three breaths). */
  subject: string
  /** The id of the drawing in `figures.svg`. */
  figure: string
  label: 'Citește' | 'Ascultă' | 'Vizionează' | 'Exersează' | 'Scrie'
  href: string
  /** The URL of the picture's link, if it differs from the button's URL. */
  pictureHref?: string
}

export interface BoardPanel {
  topic: 'psychotherapy' | 'nutrition' | 'sport' | 'money' | 'career'
  title: string
  texts: string[]
  cards: BoardCard[]
}

export const article = (path: string) => websitePage(`/blog/${path}`)
export const video = (name: string) => `${settings.videoService}/watch?v=${name}`
export const shortVideo = (name: string) => `${settings.videoService}/shorts/${name}`
