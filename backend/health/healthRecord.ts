import type {
  ClientSettings,
  JournalNote,
  MedicalTabAffection,
  MedicalTabTreatment,
  SocialHabits,
  SocialLinks,
} from '@/types/clientProfile'

/** Private data that only the client can see. */
export interface HealthRecord {
  habits: SocialHabits
  links: SocialLinks
  affections: MedicalTabAffection[]
  treatments: MedicalTabTreatment[]
  /** The notes in the journal, the newest first. */
  journal: JournalNote[]
  /** The settings that the client has saved, except those that are stored in `Person`. */
  settings: ClientSettings
}
