/*
 * Joins the article lists of the separate topics into one blog. Each list is attached to a
 * category, then all are flattened into a single array in which every article carries its
 * category, sorted by age and finally stripped of drafts. This happens once, when the module
 * loads, so the derived arrays don't follow later changes to the lists. The filters stand apart
 * from this path and refer to categories only by slug.
 */
import type { LocaleText } from '../../server/localeText'
import type { Article } from './article'
import { coaching } from './coaching'
import { finance } from './finance'
import { nutrition } from './nutrition'
import { physiotherapy } from './physiotherapy'
import { therapy } from './therapy'

/**
 * A category together with its articles. The articles field is taken off before the category is
 * copied onto an article, so that an article doesn't carry the whole list it came from.
 */
interface Category {
  /**
   * Also the key that categoryFilters uses. Those entries are plain strings, so renaming a slug
   * means changing it there by hand: the compiler won't notice a filter that points to no
   * category.
   */
  slug: string
  name: LocaleText
  /**
   * May be empty, as for meditatie: the category and its filter still exist, but flattening adds
   * nothing to the joint list.
   */
  articles: Article[]
}

/** The blog's categories. The website links to them by their slugs. */
export const categories: Category[] = [
  { slug: 'terapie', name: { en: 'Therapy', ro: 'Terapie' }, articles: therapy },
  { slug: 'coaching', name: { en: 'Coaching', ro: 'Coaching' }, articles: coaching },
  { slug: 'nutritie', name: { en: 'Nutrition', ro: 'Nutriție' }, articles: nutrition },
  { slug: 'fizioterapie', name: { en: 'Physiotherapy', ro: 'Fizioterapie' }, articles: physiotherapy },
  { slug: 'financiar', name: { en: 'Money', ro: 'Financiar' }, articles: finance },
  { slug: 'meditatie', name: { en: 'Meditation', ro: 'Meditație' }, articles: [] },
]

/** Groups of categories by which visitors can filter the articles. */
export const categoryFilters = [
  { slug: 'minte', name: { en: 'Mind', ro: 'Minte' }, categories: ['terapie', 'coaching'] },
  { slug: 'corp', name: { en: 'Body', ro: 'Corp' }, categories: ['nutritie', 'fizioterapie'] },
  { slug: 'bani', name: { en: 'Money', ro: 'Bani' }, categories: ['financiar'] },
  { slug: 'liniste', name: { en: 'Quiet', ro: 'Liniște' }, categories: ['meditatie'] },
]

/** All articles, the newest first. */
export const articles = categories
  .flatMap(({ articles, ...category }) => articles.map((article) => ({ ...article, category })))
  .sort((one, other) => one.age - other.age)

/**
 * An Article plus a category that has just a slug and a name. The type is derived from the array,
 * so a field added to Category or Article shows up here by itself. The objects are shallow copies:
 * title, text and tags are still shared with the entries in the topic files, so changing one of
 * them in place changes both.
 */
export type PlacedArticle = (typeof articles)[number]

/**
 * Keeps the order of articles, so the newest still comes first. An article without isDraft counts
 * as published. Article 25 has age 0 and is a draft: it stands ahead of article 21 (3 days) in
 * articles, but is left out here. Code that has to find a draft, such as a preview, must therefore
 * search articles instead.
 */
export const published = articles.filter(({ isDraft }) => !isDraft)
