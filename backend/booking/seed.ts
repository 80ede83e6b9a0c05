import type { BankAccount } from '@/types/booking'
import type { Specialist } from '../people/person'

/** "MBP" has a page of its own and keeps cards; "STR" is paid on the app's card page. */
export type CardProvider = 'MBP' | 'STR'

/** How a specialist can be paid. */
export interface PaymentTerms {
  provider: CardProvider
  /** In RON only. */
  takesTransfer?: boolean
  /** At the office. */
  takesCash?: boolean
  /** Somebody else pays the whole price. */
  externalMethods?: { code: string; name: string }[]
}

/** By the specialist's id; the others take cards alone. */
const terms: Record<number, Partial<PaymentTerms>> = {
  2001: { takesTransfer: true },
  2006: { provider: 'STR', takesTransfer: true },
  2022: { externalMethods: [{ code: 'INSURER', name: 'Health insurance' }] },
}

export const paymentTermsOf = ({ id, practice }: Specialist, currency = practice.currency): PaymentTerms => ({
  provider: currency === 'RON' ? 'MBP' : 'STR',
  takesCash: practice.preferences.allowOfficePayment,
  ...terms[id],
})

export const platformAccounts: BankAccount[] = [
  {
    currency: 'RON',
    beneficiary: 'Orvia Health SRL',
    iban: 'RO49AAAA1B31007593840000',
    swift: 'AAAAROBU',
    bank: 'Banca Exemplu',
    country: 'Romania',
  },
  {
    currency: 'EUR',
    beneficiary: 'Orvia Health SRL',
    iban: 'PL61109010140000071219812874',
    swift: 'AAAAPLPW',
  },
]
