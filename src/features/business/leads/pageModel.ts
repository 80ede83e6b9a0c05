import { settings } from '@/core/settings'
import bookList from './pictures/bookList.scene.svg'
import bookThanks from './pictures/bookThanks.scene.svg'
import chartList from './pictures/chartList.scene.svg'
import questionsHero from './pictures/questionsHero.scene.svg'
import talkHero from './pictures/talkHero.scene.svg'
import thanks from './pictures/thanks.scene.svg'
import tickedList from './pictures/tickedList.scene.svg'
import trendsHero from './pictures/trendsHero.scene.svg'

/** The texts and pictures of one page with a contact form for employers. */
export interface ContactPageModel {
  /** The prefix of the page's translation keys. */
  texts: string
  /** The translation key of the page's path. */
  canonical: string
  heroSection: { image: string; titleTag?: string; titleWidth?: number }
  listSection: {
    image: string
    titleTag: string
    /** True if the list is so short that the picture fits above it in the same column. */
    shortList?: boolean
    /** The list's entries, in order. Each number is part of a translation key: 2 stands for "item2". */
    listItems: number[]
  }
  /** `download` is the URL of the file that users get after they have sent the form. */
  contact: { image: string; download?: string }
}

export const organizationalWellbeing: ContactPageModel = {
  texts: 'organizationalWellbeing',
  canonical: 'urls.organizationalWellbeing',
  heroSection: { image: talkHero },
  listSection: { image: bookList, titleTag: 'h2', listItems: [1, 2, 10, 3, 4, 5, 6, 7, 8, 9] },
  contact: { image: bookThanks, download: settings.wellbeingBook },
}

export const trendsReports: ContactPageModel = {
  texts: 'trendsReport',
  canonical: 'urls.trendsReport',
  heroSection: { image: trendsHero, titleWidth: 475 },
  listSection: { image: chartList, titleTag: 'h3', shortList: true, listItems: [1, 2, 3, 4, 5, 6, 7] },
  contact: { image: thanks, download: settings.trendsReport },
}

export const veltora: ContactPageModel = {
  texts: 'veltora',
  canonical: 'urls.veltora',
  heroSection: { image: questionsHero, titleTag: 'h2' },
  listSection: { image: tickedList, titleTag: 'h3', shortList: true, listItems: [1, 2, 3, 4, 5, 6, 7] },
  contact: { image: thanks },
}
