/*
 * What a client keeps in the profile and the journal. The tabs send these records back whole, with fields that only
 * the back end knows.
 */

/** Codes of the catalogs. */
export interface SocialHabits {
  smoker?: string | null
  alcohol?: string | null
  relationship?: string | null
}

export interface SocialLinks {
  facebookLink?: string
  linkedInLink?: string
  twitterLink?: string
}

/** A condition or a treatment. Its days are epoch milliseconds; the id is -1 until it is stored. */
export interface MedicalEntry {
  id: number
  endDate?: number | null
  comment?: string
}

export interface MedicalTabAffection extends MedicalEntry {
  diagnostic?: string
  debuteDate?: number | null
}

export interface MedicalTabTreatment extends MedicalEntry {
  medication?: string
  doze?: string
  startDate?: number | null
}

export interface ListChange<Entry> {
  deleted: number[]
  edited: Entry[]
}

export interface MedicalTabChanges {
  affections: ListChange<MedicalTabAffection>
  treatments: ListChange<MedicalTabTreatment>
}

/** The first four are an hour, 30, 15 and 5 minutes before an appointment. */
export type Reminder =
  | 'longBeforeStart'
  | 'mediumBeforeStart'
  | 'shortBeforeStart'
  | 'shortestBeforeStart'
  | 'beforeNoRefund'
  | 'onPrivateMessage'
  | 'onBooking'
  | 'onPrivateApp'

export type ReminderFlags = Partial<
  Record<`${Reminder}Email` | `${Exclude<Reminder, 'onPrivateMessage'>}SMS`, boolean>
>

export interface ClientSettings extends ReminderFlags {
  /** A code is sent by SMS before each video session. */
  twoFactorAuthentication?: boolean
  /** Such as "EN". */
  languageId?: string
  notificationEmail?: string
  /** A new message shows a notice in the app. */
  infoNewMessage?: boolean
  sendUsefulInformation?: boolean
}

export interface JournalNote {
  id: number
  /** Epoch milliseconds. */
  date: number
  /** Markup. */
  text?: string
}
