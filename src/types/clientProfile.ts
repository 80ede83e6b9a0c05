/*
 * What a client enters in the profile and in the journal. The profile's tabs send these records back whole, including
 * fields that only the back end knows.
 */

/** A client's habits, as codes from the back end's lists. */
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

/**
 * A condition or a treatment in the client's medical history. Dates are epoch milliseconds. The `id` is -1 until the
 * entry is saved.
 */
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

/** When a reminder is sent. The first four mean one hour, 30, 15 and 5 minutes before an appointment. */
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
  /** Language code in upper case, such as "EN". */
  languageId?: string
  notificationEmail?: string
  /** Shows a notification in the app when a message arrives. */
  infoNewMessage?: boolean
  sendUsefulInformation?: boolean
}

export interface JournalNote {
  id: number
  /** Epoch milliseconds. */
  date: number
  /** HTML. */
  text?: string
}
