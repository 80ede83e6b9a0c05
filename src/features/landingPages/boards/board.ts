import { settings } from '@/core/settings'
import { websitePage } from '../kit/links'

export interface BoardCard {
  /** A few words on its subject; they are drawn on the card and name its links. */
  subject: string
  /** A figure of our drawings. */
  figure: string
  label: 'Citește' | 'Ascultă' | 'Vizionează' | 'Exersează' | 'Scrie'
  href: string
  /** Where the picture leads when it isn't to the same place. */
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
