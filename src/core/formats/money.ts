export const roundToCents = (amount: number) => Math.round(amount * 100) / 100
