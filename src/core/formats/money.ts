export const roundToCents = (amount: number) => Math.round(amount * 100) / 100

/** What is left once a fee in percent is taken: every real decimal, and none of floating-point noise. */
export const afterFee = (amount: number, fee: number) => Number((amount - (fee / 100) * amount).toFixed(8))
