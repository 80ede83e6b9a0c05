/** 4.5, 4.75 and 4.666 read as 4.5, 4.8 and 4.67; without a rating there is nothing to read. */
export function ratingText(rating = 0): string {
  if (!rating) return ''
  const hasTwoDecimals = Number(rating.toFixed(2)) === rating
  return hasTwoDecimals ? (Math.round(rating * 10) / 10).toFixed(1) : rating.toFixed(2)
}
