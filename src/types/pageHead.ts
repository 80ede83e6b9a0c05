/** A value, or a function that returns the current value each time the page's head is rendered. */
type HeadValue = string | (() => string)

export interface MetaTag {
  key?: string
  name?: string
  property?: string
  content: HeadValue
  /** Tags with the same type are changed together. Example: "pageImage" for all tags with the page's image. */
  type?: string
}

export interface HeadLink {
  key: string
  rel: string
  href: HeadValue
  hreflang?: string
  sizes?: string
  type?: string
}

export interface PageScript {
  children: string
  type: string
  key: string
}

/** Changes, adds or removes a meta tag of the page. */
export interface MetaChange {
  /** To change a tag, this is its `type`, such as "pageImage". To add or remove a tag, it is its `name`. */
  type: string
  content?: string
  delete?: boolean
}

/** Structured data that describes the page to search engines (JSON-LD). */
export type SchemaRecord = Record<string, unknown>
