/*
 * Checks the axis steps, point positions and date labels that `chartGeometry` calculates.
 */
import { expect, it } from 'vitest'
import { chartGeometry, countTicks } from './chartGeometry'

/**
 * Less the margins, the plot spans 48 to 348 across and 8 to 208 down.
 */
const size = { width: 372, height: 252 }
const row = (sd: number, paid = 0) => ({ sd, instant: 0, online: 0, offline: 0, paid, free: 0 })
const paidPoints = (rows: ReturnType<typeof row>[]) =>
  chartGeometry(rows, size).lines.find(({ kind }) => kind === 'paid')!.points

it.each([
  [0, [0, 1]],
  [3, [0, 1, 2, 3]],
  [7, [0, 2, 4, 6, 8]],
  [26, [0, 10, 20, 30]],
  [1000, [0, 200, 400, 600, 800, 1000]],
])('the axis for counts up to %i has whole steps', (highest, ticks) => {
  expect(countTicks(highest)).toEqual(ticks)
})

it('places the points by date, and a single point in the middle', () => {
  expect(paidPoints([row(0), row(1, 2), row(3, 4)])).toEqual([
    { x: 48, y: 208 },
    { x: 148, y: 108 },
    { x: 348, y: 8 },
  ])
  expect(paidPoints([row(5, 1)])).toEqual([{ x: 198, y: 8 }])
})

// The plot is 328 pixels wide, about 10.9 per day. Five days give 55 pixels, too few for a
// 60-pixel label, but six give 66.
it('labels only as many dates as fit', () => {
  const month = Array.from({ length: 31 }, (_, day) => row(day))
  expect(chartGeometry(month, { ...size, width: 400 }).dateTicks.map(({ date }) => date)).toEqual([
    0, 6, 12, 18, 24, 30,
  ])
})
