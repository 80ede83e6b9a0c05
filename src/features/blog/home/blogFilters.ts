import type { LocationQuery, LocationQueryRaw } from 'vue-router'
import { decodeText } from '@/core/query'
import type { PostsList } from '../usePosts'

export interface BlogFilters {
  /** Slugs of categories. */
  specializations: string[]
  sortOptions: 'desc' | 'asc'
  searchValue: string
  /** The profile number of the chosen author. The array has one entry at most. */
  author: number[]
}

/** Values that clear all filters. The sort order isn't among them, so it stays. */
export const noFilters = { specializations: [], searchValue: '', author: [] } satisfies Partial<BlogFilters>

/** Shorter texts aren't searched for, since nearly every article contains them. */
const shortestSearch = 3
export function searchedFor(typed: string): string {
  const text = typed.trim()
  return text.length < shortestSearch ? '' : text
}

/** Reads the filters from the URL's query parameters, and ignores invalid values. */
export function readFilters({ specialization, sortOptions, s, author }: LocationQuery): BlogFilters {
  return {
    specializations: textsIn(specialization),
    sortOptions: sortOptions === 'asc' ? 'asc' : 'desc',
    // `toQuery` has encoded the search text.
    searchValue: searchedFor(decodeText(textsIn(s)[0] ?? '')),
    author: textsIn(author)
      .slice(0, 1)
      .filter((id) => /^\d+$/.test(id))
      .map(Number),
  }
}

export const toQuery = (filters: BlogFilters): LocationQueryRaw => ({
  specialization: filters.specializations.length ? filters.specializations : undefined,
  sortOptions: filters.sortOptions,
  s: encodeURIComponent(filters.searchValue),
  author: filters.author.length ? filters.author : undefined,
})

const textsIn = (value: LocationQuery[string] | undefined) =>
  [value ?? []].flat().filter((text) => !!text) as string[]

/** Returns which articles to load for these filters. */
export function listOf({ specializations, sortOptions, searchValue, author }: BlogFilters): PostsList {
  return {
    filter: {
      categories: specializations.join(',') || undefined,
      sortOrder: sortOptions,
      searchValue: searchValue || undefined,
      author: author[0],
    },
    pageSize: 6,
    isFeatured: !specializations.length && !searchValue,
  }
}
