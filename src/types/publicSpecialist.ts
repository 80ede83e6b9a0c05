/** Locale code to text. */
export type TranslatedText = Record<string, string>

/** A specialist as the sign-in pages present one. */
export interface PublicSpecialist {
  id: number
  title?: string
  firstName: string
  lastName: string
  /** Title and both names. */
  fullName: string
  /** Image addresses. */
  photo: string
  avatar: string
  heading: TranslatedText
  description: TranslatedText
  backgroundColor?: string
}
