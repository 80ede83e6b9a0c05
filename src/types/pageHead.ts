/** A value, or how to find it whenever the head is drawn. */
type Live = string | (() => string)

export interface MetaTag {
  key?: string
  name?: string
  property?: string
  content: Live
  /** What a `MetaChange` calls it; several tags may share one. */
  type?: string
}

export interface HeadLink {
  key: string
  rel: string
  href: Live
  hreflang?: string
  sizes?: string
  type?: string
}

export interface PageScript {
  children: string
  type: string
  key: string
}

/** Sets the tags of a type, or removes the one with that name. */
export interface MetaChange {
  type: string
  content?: string
  delete?: boolean
}

/** A record of structured data, as search engines read it. */
export type SchemaRecord = Record<string, unknown>
