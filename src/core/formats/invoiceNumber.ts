export const isInvoiceNumber = (text?: string) => /^\d+(\.\d+)?$/.test(String(text))

/** Returns the next invoice number. Leading zeros are kept: 0099 is followed by 0100, and 99 by 100. */
export function nextInvoiceNumber(last: string): string {
  const [count = '', ...rest] = last.split('.')
  return [String(BigInt(count) + 1n).padStart(count.length, '0'), ...rest].join('.')
}
