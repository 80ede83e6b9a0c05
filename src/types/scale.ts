import type { BlogPost } from './blogPost'
import type { HelpStoreProduct } from './product'

/** A self-assessment scale in the list of all. */
export interface ScaleCard {
  title: string
  id: number | string
  /** Such as "PHQ9". */
  code: string
  content?: string
  image: { src?: string; alt?: string }
  /** The scale's part of an address. */
  itemUrl: string
  meta?: string
  /** Minutes. */
  duration?: number
  questionCount?: number
}

/** A scale as its own pages show it. */
export interface ScaleInfo {
  name: string
  code?: string
  /** The picture's address. */
  photo?: string
  imageAlt?: string
  metaDescription?: string
  /** Markup. */
  description?: string
  disclaimer?: string
  duration?: number
  questionCount?: number
  /** Locale to the scale's part of an address in that locale. */
  canonical?: Record<string, string>
  requiresLoginBeforeResults?: boolean
}

/** Questions that are asked under one heading. */
export interface ScaleSection {
  scaleId: number | string
  name?: string
  description?: string
  questions: ScaleQuestion[]
}

export interface ScaleQuestion {
  id: number | string
  name: string
  orderNo?: number
  answer: {
    /** "RADIO", "DDL", "DATEPICKER", "YEARPICKER" or "SLIDER"; dependent questions also "INPUT" and "CHECK". */
    type: string
    answersArray?: string[]
    min?: number
    max?: number
  }
  dependentQuestions: ScaleQuestion[]
  /** The parent's answer, as text, with which a dependent question is asked. */
  activateOn?: string
}

export type ScaleAnswer = string | number | boolean | Date

/** One answer on its way to the back end. */
export interface ScaleAnswerPost {
  questionID: number | string
  /** The respondent, once the first answer has made one. */
  userId: number | string
  scaleID: number | string
  value: ScaleAnswer
  finished: boolean
  /** Begins a new run. */
  forceNew: boolean
  /** A finished query such as "?campaign=…", its values encoded; empty for a plain scale. */
  param: string
}

/** The score in one of a scale's dimensions. */
export interface ScaleResult {
  name: string
  scoring: number
  icon?: string
  thresholds: ScaleThreshold[]
}

/** What a score from `min` to `max` means, and what it recommends. */
export interface ScaleThreshold {
  min: number
  max: number
  message: string
  /** Markup. */
  action: string
  articles?: number[]
  /** Slugs of public profiles. */
  specialists?: string[]
  products?: number[]
}

/** A result with its meaning; the recommended records follow when they arrive. */
export interface ScaleResultAction {
  resultName: string
  resultScoring?: number
  icon?: string
  resultMessage?: string
  /** Markup. */
  resultAction?: string
  resultArticlesIds: number[]
  resultArticles: BlogPost[]
  resultSpecialistsIds: string[]
  resultSpecialists: Record<string, unknown>[]
  resultProductsIds: number[]
  resultProducts: HelpStoreProduct[]
  /** The highest score possible. */
  resultScoringMax?: number
}

/** The signed-in user's earlier scores. */
export interface ScaleHistory {
  title: string
  series: {
    name: string
    data: { x: string; y: number }[]
    thresholds: { from: number; to: number; name: string }[]
  }[]
}

/** A scale that the user is invited to answer. */
export interface AssessmentCampaign {
  name: string
  description?: string
  /** The campaign's key. */
  url: string
  /** The scale's part of an address. */
  slug: string
}
