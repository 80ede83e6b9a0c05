/** What a client wrote about the platform or a specialist. */
export interface Review {
  id: number
  name: string
  /** 1 to 5. */
  rating: number
  comment: string
  date?: string
}
