const digits = new Intl.NumberFormat('en', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 4,
  useGrouping: false,
})

const day = { day: 'numeric', month: 'long', year: 'numeric' } as const
const time = { hour: '2-digit', minute: '2-digit', timeZoneName: 'short' } as const

/** Dates and times as text, in the given time zone or else in this machine's own. */
export const dayText = (date: number, timeZone?: string) =>
  new Intl.DateTimeFormat('en-GB', { ...day, timeZone }).format(date)
export const timeText = (date: number, timeZone?: string) =>
  new Intl.DateTimeFormat('en-GB', { ...day, ...time, timeZone }).format(date)

export const moneyText = (amount: number, currency: string) => `${digits.format(amount)} ${currency}`
