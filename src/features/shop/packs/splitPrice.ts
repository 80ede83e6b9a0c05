const leastByCard = 200

const cents = (amount: number) => Math.round(amount * 100)

/**
 * Splits a price between credit and card. The credit pays the `asked` amount, up to `usable`. The card pays either
 * nothing or at least 2 RON. `isLowered` is true if the credit had to be reduced for that.
 */
export function splitPrice(price: number, asked: number, usable: number) {
  const whole = cents(price)
  const wanted = Math.min(Math.max(cents(asked) || 0, 0), cents(usable), whole)
  const isLowered = wanted > 0 && wanted < whole && whole - wanted < leastByCard
  const credits = isLowered ? Math.max(whole - leastByCard, 0) : wanted
  return { creditsUsed: credits / 100, finalPrice: (whole - credits) / 100, isLowered }
}
