import type { LocationQuery, LocationQueryRaw } from 'vue-router'
import type { PostsList } from '../usePosts'

export interface BlogFilters {
  /** Slugs of categories. */
  specializations: string[]
  sortOptions: 'desc' | 'asc'
  searchValue: string
  /** The number of one specialist's profile, at most. */
  author: number[]
}

/** The order stays. */
export const noFilters = { specializations: [], searchValue: '', author: [] } satisfies Partial<BlogFilters>

/** Shorter texts would find nearly everything. */
const shortestSearch = 3
export function searchedFor(typed: string): string {
  const text = typed.trim()
  return text.length < shortestSearch ? '' : text
}

/** The filters as an address tells them. It may come from anywhere: what makes no sense in it isn't there. */
export function readFilters({ specialization, sortOptions, s, author }: LocationQuery): BlogFilters {
  return {
    specializations: textsIn(specialization),
    sortOptions: sortOptions === 'asc' ? 'asc' : 'desc',
    searchValue: searchedFor(decoded(textsIn(s)[0] ?? '')),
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

/** The address holds the text encoded once more. A text that somebody typed into it may not be. */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** What the filters ask the blog for. */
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
