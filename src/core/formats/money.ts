export const roundToCents = (amount: number) => Math.round(amount * 100) / 100

/** Subtracts a fee, which is given in percent. Rounding to 8 decimals removes floating-point errors. */
export const afterFee = (amount: number, fee: number) => Number((amount - (fee / 100) * amount).toFixed(8))
