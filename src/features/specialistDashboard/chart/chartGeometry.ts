import type { AppointmentKind, AppointmentsChartRow } from '@/types/dashboard'

export const series: { kind: AppointmentKind; label: string; color: string }[] = [
  { kind: 'instant', label: 'dashboard.instant', color: '#000' },
  { kind: 'online', label: 'provider.specialistProfile.sessionType.online', color: '#74c31f' },
  { kind: 'offline', label: 'provider.specialistProfile.sessionType.offline', color: '#3576cf' },
  { kind: 'paid', label: 'dashboard.paid', color: '#ff9415' },
  { kind: 'free', label: 'appCalendar.free', color: '#888' },
]

/** In pixels: the space around the plot for the labels and titles of the axes, and the width of one date's label. */
const margin = { left: 48, right: 24, top: 8, bottom: 44 }
const dateWidth = 60

/**
 * Returns the numbers on the vertical axis: from 0 to at least the highest count, in at most five round, whole steps.
 */
export function countTicks(highest: number): number[] {
  const roughStep = Math.max(highest / 5, 1)
  const power = 10 ** Math.floor(Math.log10(roughStep))
  const step = power * ([1, 2, 5].find((factor) => factor * power >= roughStep) ?? 10)
  return Array.from({ length: Math.max(Math.ceil(highest / step), 1) + 1 }, (_, place) => place * step)
}

/** Calculates the positions of the lines and labels in a chart of the given size. */
export function chartGeometry(
  rows: AppointmentsChartRow[],
  { width, height }: { width: number; height: number },
) {
  const plot = {
    left: margin.left,
    right: width - margin.right,
    top: margin.top,
    bottom: height - margin.bottom,
  }
  const dates = rows.map(({ sd }) => sd).sort((one, other) => one - other)
  const [first = 0, last = 0] = [dates[0], dates.at(-1)]
  const counts = countTicks(Math.max(0, ...rows.flatMap((row) => series.map(({ kind }) => row[kind] || 0))))

  // A single date stands in the middle.
  const xOf = (date: number) =>
    plot.left + (plot.right - plot.left) * (last > first ? (date - first) / (last - first) : 0.5)
  const yOf = (count: number) => plot.bottom - ((plot.bottom - plot.top) * count) / counts.at(-1)!

  const dateTicks: { date: number; x: number }[] = []
  for (const date of dates) {
    if (xOf(date) - (dateTicks.at(-1)?.x ?? -Infinity) >= dateWidth) dateTicks.push({ date, x: xOf(date) })
  }

  return {
    plot,
    dateTicks,
    countTicks: counts.map((count) => ({ count, y: yOf(count) })),
    lines: series.map(({ kind, color }) => ({
      kind,
      color,
      points: rows.map((row) => ({ x: xOf(row.sd), y: yOf(row[kind] || 0) })),
    })),
  }
}
