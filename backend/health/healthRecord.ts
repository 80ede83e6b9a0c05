import type {
  ClientSettings,
  JournalNote,
  MedicalTabAffection,
  MedicalTabTreatment,
  SocialHabits,
  SocialLinks,
} from '@/types/clientProfile'

/** What a client keeps to herself. */
export interface HealthRecord {
  habits: SocialHabits
  links: SocialLinks
  affections: MedicalTabAffection[]
  treatments: MedicalTabTreatment[]
  /** The newest comes first. */
  journal: JournalNote[]
  /** Those that the person's own record doesn't hold, as far as she has changed them. */
  settings: ClientSettings
}
