import { date, Lang } from 'quasar'

type DateValue = Date | string | number

/** Formats a date, a timestamp or a text. `parseMask` describes the text's format if `Date` can't parse it. */
export function formatDateValue(value: DateValue, formatMask: string, parseMask?: string): string {
  const parsed = parseMask ? date.extractDate(String(value).trim(), parseMask) : value
  const mask = formatMask.replace('DD MMMM', () => `DD [${monthBesideDay(new Date(parsed))}]`)
  return date.formatDate(parsed, mask) ?? ''
}

/**
 * The name of a month as it is written after a day. In many languages it differs from the name alone: "październik",
 * but "2 października".
 */
export function monthBesideDay(day: Date, locale = Lang.props.isoName): string | undefined {
  if (Number.isNaN(day.getTime())) return
  const dayMonth = new Intl.DateTimeFormat(locale, { day: 'numeric', month: 'long' })
  return dayMonth.formatToParts(day).find(({ type }) => type === 'month')?.value
}

/**
 * Groups the time zones by region: "Europe/Bucharest" is listed as "Bucharest" under "Europe". Zones without a region
 * are under "Others".
 */
export function timeZonesByRegion(): Record<string, string[]> {
  const regions: Record<string, string[]> = { Others: [] }
  for (const zone of Intl.supportedValuesOf?.('timeZone') ?? []) {
    const [region, ...rest] = zone.split('/')
    if (region && rest.length) (regions[region] ??= []).push(rest.join('/'))
    else regions.Others?.push(zone)
  }
  return regions
}

/** The name of the device's time zone or, if that is unknown, its offset, such as "+02:00". */
export function localTimeZone(): string {
  return Intl.DateTimeFormat().resolvedOptions().timeZone || offsetText(-new Date().getTimezoneOffset())
}

function offsetText(minutesAhead: number): string {
  return `${minutesAhead > 0 ? '+' : '-'}${clockText(Math.abs(minutesAhead))}`
}

const MINUTES_A_DAY = 24 * 60

/**
 * The time between two dates as "HH:mm", without whole days: 25 hours give "01:00". If the end is half an hour before
 * the start, the result is "23:30".
 */
export function durationHHmm(start: DateValue, end: DateValue): string {
  const minutes = Math.floor((new Date(end).getTime() - new Date(start).getTime()) / 60_000)
  return clockText(((minutes % MINUTES_A_DAY) + MINUTES_A_DAY) % MINUTES_A_DAY)
}

/** Formats minutes as "HH:mm", or seconds as "mm:ss". */
export function clockText(count: number, separator = ':'): string {
  return [Math.floor(count / 60), count % 60].map((part) => String(part).padStart(2, '0')).join(separator)
}

/** The UTC time of a date as "HH:mm". Undefined for an invalid date. */
export function utcHHmm(value: DateValue): string | undefined {
  const moment = new Date(value)
  return Number.isNaN(moment.getTime())
    ? undefined
    : clockText(moment.getUTCHours() * 60 + moment.getUTCMinutes())
}
