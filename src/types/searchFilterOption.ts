/** One choice of a filter of the specialist search. */
export interface SearchFilterOption {
  code: string
  name: string
  /** Of a speciality: the code of its domain. */
  domain?: string
  /** Of a benefit: a picture among the website's public assets, and who grants it. */
  imageUrl?: string
  businessUnit?: string
}
