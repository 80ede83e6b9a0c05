/** A text in several languages, by locale. */
export type TranslatedText = Record<string, string>

/** A specialist whom the slider beside the login form presents. */
export interface PublicSpecialist {
  id: number
  title?: string
  firstName: string
  lastName: string
  /** Title, first name and last name. */
  fullName: string
  /** URLs of the images. */
  photo: string
  avatar: string
  heading: TranslatedText
  description: TranslatedText
  backgroundColor?: string
}
