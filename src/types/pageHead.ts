/** A value, or a function that returns the current value each time the page's head is rendered. */
type HeadValue = string | (() => string)

export interface MetaTag {
  key?: string
  name?: string
  property?: string
  content: HeadValue
  /** A `MetaChange` finds the tag by this name. Several tags may share it. */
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

/** Changes all meta tags of this `type`, or adds one. With `delete`, it removes the tag whose `name` is `type`. */
export interface MetaChange {
  type: string
  content?: string
  delete?: boolean
}

/** Structured data that describes the page to search engines (JSON-LD). */
export type SchemaRecord = Record<string, unknown>
