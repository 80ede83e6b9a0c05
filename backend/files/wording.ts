const dayAndTime = new Intl.DateTimeFormat('en-GB', { dateStyle: 'long', timeStyle: 'short' })
const dayAlone = new Intl.DateTimeFormat('en-GB', { dateStyle: 'long' })
const digits = new Intl.NumberFormat('en', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 4,
  useGrouping: false,
})

export const timeText = (date: number) => dayAndTime.format(date)
export const dayText = (date: number) => dayAlone.format(date)

export const moneyText = (amount: number, currency: string) => `${digits.format(amount)} ${currency}`
