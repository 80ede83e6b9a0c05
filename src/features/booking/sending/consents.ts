import type { BookingSpecialist } from '@/types/booking'

/** Translation keys of a sentence with a link: the sentence, and the link's text and URL. */
interface Consent {
  sentence: string
  label: string
  address: string
}

const clinicConsents: Partial<Record<string, Consent[]>> = {
  dasolin: [
    {
      sentence: 'dasolin.book.tc.baseText',
      label: 'dasolin.book.tc.tcText',
      address: 'dasolin.book.tc.link',
    },
    {
      sentence: 'dasolin.book.note.baseText',
      label: 'dasolin.book.note.noteText',
      address: 'dasolin.book.note.link',
    },
  ],
}

/** What the client must also agree to if the specialist works for a partner clinic. */
export const consentsOf = ({ clinic = '' }: BookingSpecialist) => clinicConsents[clinic] ?? []
