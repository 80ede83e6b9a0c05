/*
 * Checks the scroll arithmetic with plain numbers, without a page or a component.
 */
import { expect, it } from 'vitest'
import { barOffset, panelInset, panelOffset } from './stickyPositions'

const place = {
  distanceToContent: 400,
  topOffset: 0,
  topMargin: 32,
  headerHeight: 68,
  panelHeight: 500,
  limit: 3000,
}

// At 420 the gap is still growing (420 − 400 = 20), and at 1000 it has reached the margin of 32,
// plus 68 for the header when scrolling up. At 2500 the limit pushes the panel up: 3000 − 32 −
// 2500 − 500 = −32.
it.each([
  { scrolled: 0, up: false, offset: 332 },
  { scrolled: 50, up: false, offset: 332 },
  { scrolled: 300, up: false, offset: 100 },
  { scrolled: 420, up: false, offset: 20 },
  { scrolled: 1000, up: false, offset: 32 },
  { scrolled: 1000, up: true, offset: 100 },
  { scrolled: 2500, up: false, offset: -32 },
])(
  'a panel stands at $offset when the page is scrolled to $scrolled, upwards: $up',
  ({ scrolled, up, offset }) => {
    expect(panelOffset(scrolled, up, place)).toBe(offset)
  },
)

it('puts a panel at the edge of the central column', () => {
  // (1440 − 1216) / 2 + 104 = 216.
  expect(panelInset(1440, 1216, 104)).toBe(216)
  expect(panelInset(1216, 1216, 0)).toBe(0)
  expect(panelInset(undefined, 1216, 104)).toBe(0)
})

it('slides in a bar of 60 px while the page scrolls from 232 to 292 px', () => {
  expect([232, 262, 292, 900].map((scrolled) => barOffset(scrolled, 232, 60))).toEqual([-60, -30, 0, 0])
})
