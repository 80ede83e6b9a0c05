export interface SearchFilterOption {
  code: string
  name: string
  /** Only set for a speciality: the code of its domain. */
  domain?: string
  /**
   * Only set for a benefit: the path of its picture, relative to the website's public assets, and the company that
   * grants it.
   */
  imageUrl?: string
  businessUnit?: string
}
