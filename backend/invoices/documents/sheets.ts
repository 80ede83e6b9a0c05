import { makePdf } from '../../files/pdf'
import { dayText, moneyText, timeText } from '../../files/wording'
import type { Invoice, Party } from '../invoice'
import { totalOf } from '../ledger'
import type { Statement } from '../statements'

/** Adds an empty line to the PDF. An empty string would add nothing. */
const gap = ' '

const partyText = (role: string, { name, details }: Party) => [`${role}: ${name}`, ...details].join('\n')

/** The text of an invoice, as paragraphs. */
const factsOf = ({ date, issuer, recipient, lines, currency, total, paidWith }: Invoice): string[] => [
  `Issued on ${dayText(date, recipient.timezone)}`,
  ...[gap, partyText('From', issuer), gap, partyText('To', recipient), gap],
  ...lines.map(({ text, amount }) => `${text}: ${moneyText(amount, currency)}`),
  `Total: ${moneyText(total, currency)}`,
  ...(paidWith ? [`Paid with: ${paidWith}`] : []),
]

/** Creates a PDF of an invoice. Receipts and account balances have another heading, and more lines at the end. */
export const invoicePdf = (
  invoice: Invoice,
  heading = invoice.kind === 'refund' ? 'Reverse invoice' : 'Invoice',
  moreLines: string[] = [],
) => makePdf(`${heading} ${invoice.number}`, [...factsOf(invoice), gap, ...moreLines])

export const receiptLines = ({ recipient, total, currency }: Invoice) => [
  `Received from ${recipient.name}: ${moneyText(total, currency)}`,
]

export function balanceLines({ recipient }: Invoice, { sales, lines }: Statement): string[] {
  const sold = totalOf(sales.map(({ price }) => ({ amount: price })))
  return [
    ...sales.map(
      ({ date, partner, description, price }) =>
        `${timeText(date, recipient.timezone)}, ${partner}, ${description}: ${moneyText(price, 'RON')}`,
    ),
    `Sales: ${moneyText(sold, 'RON')}`,
    `Balance after this invoice: ${moneyText(sold - totalOf(lines), 'RON')}`,
  ]
}
