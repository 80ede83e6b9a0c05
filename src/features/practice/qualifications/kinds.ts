/*
 * Describes as plain data how three lists of qualifications differ, and derives from it what is
 * shown. `path`, `list` and `action` tell `useQualifications` where a list is changed, held and
 * loaded. `years` names the year fields of an entry: `viewOf` turns them into lines of a card, and
 * their `time` is a value that `yearsOf` accepts.
 */
import type { EntryView } from '@/features/profileTabs'
import type { Qualification } from '@/types/specialistProfile'

/** The differences between the lists of education, licences and memberships. Labels are translation keys. */
export const kinds = {
  education: {
    path: '/specWizard/education',
    list: 'educationTabData',
    action: 'profile/getEducationTabData',
    texts: 'customer.specialistWizard.education',
    saveLabel: 'customer.clientProfile.saveChanges',
    years: [
      { field: 'startDate', label: 'analytics.startDate', time: 'past' },
      { field: 'endDate', label: 'analytics.endDate', time: 'past' },
    ],
  },
  licences: {
    path: '/specWizard/licenses',
    list: 'licensesTabData',
    action: 'profile/getLicensesTabData',
    texts: 'customer.specialistWizard.licences',
    saveLabel: 'customer.specialistWizard.saveChanges',
    years: [
      { field: 'startDate', label: 'generic.start', time: 'past' },
      { field: 'endDate', label: 'customer.specialistWizard.expire', time: 'future' },
    ],
  },
  memberships: {
    path: '/specWizard/memberships',
    list: 'membershipTabData',
    action: 'profile/getMembershipTabData',
    texts: 'customer.specialistWizard.memberOf',
    saveLabel: 'customer.clientProfile.saveChanges',
    years: [{ field: 'startDate', label: 'customer.specialistWizard.date', time: 'past' }],
  },
} as const

/**
 * `as const` keeps the exact strings, so a new key in `kinds` extends this union by itself.
 */
export type KindName = keyof typeof kinds
export type Kind = (typeof kinds)[KindName]

/** Returns this year and the eighty years before or after it. */
export function yearsOf(time: 'past' | 'future'): string[] {
  // In 2024, "past" gives "2024" down to "1944", and "future" gives "2024" up to "2104". The
  // current year comes first in both.
  const thisYear = new Date().getFullYear()
  return Array.from({ length: 81 }, (_, years) => String(thisYear + (time === 'past' ? -years : years)))
}

/**
 * The lines follow the order of `years`, with the comment last: three for education and licences,
 * two for memberships.
 */
export const viewOf = ({ years }: Kind, entry: Qualification): EntryView => ({
  title: entry.denumire,
  lines: [
    ...years.map(({ field, label }) => ({ label, text: entry[field] })),
    { label: 'customer.specialistWizard.otherDetails', text: entry.comment, isOptional: true, isCut: true },
  ],
})
