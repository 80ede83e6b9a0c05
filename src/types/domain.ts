/** A language in which sessions can be held. `code` is in upper case, such as "RO". */
export interface Language {
  code: string
  name: string
}

/** A field such as psychology, which groups several domains. */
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
  /** `code` of the `DomainArea` that the domain belongs to. */
  areaCode: string
  /** `name` is a translation key. */
  serviceTypes?: { code: string; name: string }[]
}

export interface Speciality {
  id: number
  code: string
  name: string
  /** `code` of the `Domain` that the speciality belongs to. */
  domain?: string
}
