import type { BankAccount } from '@/types/booking'
import type { Specialist } from '../people/person'

/**
 * The providers of card payments. "MBP" has its own payment page and can store cards. "STR" uses the app's card page.
 */
export type CardProvider = 'MBP' | 'STR'

/** How a specialist can be paid. */
export interface PaymentTerms {
  provider: CardProvider
  /** Clients can pay by bank transfer, but only in RON. */
  takesTransfer?: boolean
  /** Clients can pay in cash, but only for meetings at the office. */
  takesCash?: boolean
  /** Ways in which somebody else pays the whole price, such as the client's insurance. */
  externalMethods?: { code: string; name: string }[]
}

/** Terms that differ from the usual ones, by the specialist's id. */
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
