/** A language in which people can meet; `code` in upper case, such as "RO". */
export interface Language {
  code: string
  name: string
}

/** A field of help, such as psychology, that gathers several domains. */
export interface DomainArea {
  code: string
  name: string
  description?: string
}

export interface Domain {
  id: number
  code: string
  name: string
  description?: string
  /** `code` of its `DomainArea`. */
  areaCode: string
  /** `name` is a message key. */
  serviceTypes?: { code: string; name: string }[]
}

export interface Speciality {
  id: number
  code: string
  name: string
  /** `code` of its `Domain`. */
  domain?: string
}
