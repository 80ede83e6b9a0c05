import type { BlogPost } from './blogPost'
import type { HelpStoreProduct } from './product'

/** A self-assessment test ("scale") in the list of all tests. */
export interface ScaleCard {
  title: string
  id: number | string
  /** Short name of the test, such as "PHQ9". */
  code: string
  content?: string
  image: { src?: string; alt?: string }
  /** Slug of the test in URLs. */
  itemUrl: string
  meta?: string
  /** In minutes. */
  duration?: number
  questionCount?: number
}

/** A self-assessment test ("scale") with the texts for its own pages. */
export interface ScaleInfo {
  name: string
  code?: string
  /** URL of the picture. */
  photo?: string
  imageAlt?: string
  metaDescription?: string
  /** HTML. */
  description?: string
  disclaimer?: string
  duration?: number
  questionCount?: number
  /** The test's slug in each language, by locale. */
  canonical?: Record<string, string>
  requiresLoginBeforeResults?: boolean
}

/** Questions of a test that share a heading. */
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
    /**
     * "RADIO", "DDL" (a select), "DATEPICKER", "YEARPICKER" or "SLIDER". Dependent questions can also be "INPUT" or
     * "CHECK".
     */
    type: string
    answersArray?: string[]
    min?: number
    max?: number
  }
  dependentQuestions: ScaleQuestion[]
  /** A dependent question is only asked if the answer to its parent question, as a string, is equal to this. */
  activateOn?: string
}

export type ScaleAnswer = string | number | boolean | Date

export interface ScaleAnswerPost {
  questionID: number | string
  /** Id of the respondent, which the back end returns for the first answer. Empty until then. */
  userId: number | string
  scaleID: number | string
  value: ScaleAnswer
  finished: boolean
  /** Starts the test from the beginning. */
  forceNew: boolean
  /** Query string of a campaign, such as "?campaign=…", with encoded values. Empty for a test outside a campaign. */
  param: string
}

/** The score in one of the dimensions that a test measures. */
export interface ScaleResult {
  name: string
  scoring: number
  icon?: string
  thresholds: ScaleThreshold[]
}

/** What a score from `min` to `max` means, and what the app recommends to the user. */
export interface ScaleThreshold {
  min: number
  max: number
  message: string
  /** Advice for the user, as HTML. */
  action: string
  articles?: number[]
  /** Slugs of the specialists' public profiles. */
  specialists?: string[]
  products?: number[]
}

/** A test result with advice for the user, and with recommended articles, specialists and products. */
export interface ScaleResultAction {
  resultName: string
  resultScoring?: number
  icon?: string
  resultMessage?: string
  /** Advice for the user, as HTML. */
  resultAction?: string
  resultArticlesIds: number[]
  resultArticles: BlogPost[]
  resultSpecialistsIds: string[]
  resultSpecialists: Record<string, unknown>[]
  resultProductsIds: number[]
  resultProducts: HelpStoreProduct[]
  resultScoringMax?: number
}

/** The user's earlier scores in a test, with one series for each dimension. */
export interface ScaleHistory {
  title: string
  series: {
    name: string
    data: { x: string; y: number }[]
    thresholds: { from: number; to: number; name: string }[]
  }[]
}

/** A company's campaign that invites its employees to take a test. */
export interface AssessmentCampaign {
  name: string
  description?: string
  /** Key of the campaign in URLs. */
  url: string
  /** Slug of the test that the employees are invited to take. */
  slug: string
}
