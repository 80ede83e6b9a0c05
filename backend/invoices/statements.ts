import type { InvoicedProductRow } from '@/types/invoiceRows'
import { remember, type State } from '../server/state'
import type { Line } from './invoice'
import { issue } from './ledger'
import { platform, specialistParty } from './parties'

/** An amount that the platform charges or pays out to a specialist. All amounts are in RON. */
export interface Statement {
  id: string
  specialistId: number
  type: 'Commission' | 'Service' | 'CashOut'
  date: number
  details: string
  /** A draft has no invoice yet. */
  status: 'DRAFT' | 'ISSUED' | 'PAID'
  lines: Line[]
  /** The sales on which the platform takes its commission. */
  sales: (InvoicedProductRow & { price: number })[]
}

export const statementsIn = remember((): Statement[] => [])

export function addStatement(state: State, fields: Omit<Statement, 'id'>): Statement {
  const statement = { ...fields, id: `ST-${1001 + statementsIn(state).length}` }
  statementsIn(state).push(statement)
  const { id, specialistId, status, lines, date } = statement
  if (status !== 'DRAFT') {
    const parties = { issuer: platform, recipient: specialistParty(state, specialistId) }
    issue(state, { kind: 'q2s', about: id, ...parties, lines, currency: 'RON', date })
  }
  return statement
}

interface CashOut {
  specialistId: number
  /** The amount that is taken from the specialist's wallet. */
  credit: number
  /** The amount that the specialist receives: `credit` minus a fee. */
  paidOut: number
  date?: number
}

export const recordCashOut = (state: State, { specialistId, credit, paidOut, date = Date.now() }: CashOut) =>
  addStatement(state, {
    specialistId,
    date,
    type: 'CashOut',
    details: 'Credit cashed out',
    status: 'PAID',
    sales: [],
    lines: [
      { text: 'Credit cashed out', amount: credit },
      { text: 'Cash-out fee', amount: paidOut - credit },
    ],
  })
