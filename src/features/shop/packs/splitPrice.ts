const leastByCard = 200

const cents = (amount: number) => Math.round(amount * 100)

/**
 * Divides a price between the credit that is asked for, as far as it is `usable`, and the card, which pays nothing or
 * at least 2 RON. `isLowered` when the credit gave way to that rule.
 */
export function splitPrice(price: number, asked: number, usable: number) {
  const whole = cents(price)
  const wanted = Math.min(Math.max(cents(asked) || 0, 0), cents(usable), whole)
  const isLowered = wanted > 0 && wanted < whole && whole - wanted < leastByCard
  const credits = isLowered ? Math.max(whole - leastByCard, 0) : wanted
  return { creditsUsed: credits / 100, finalPrice: (whole - credits) / 100, isLowered }
}
