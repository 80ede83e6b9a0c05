/*
 * Parses the data address that importing a scene gives outside a build.
 */
import { expect, it } from 'vitest'
import session from '@/design-system/pictures/session.scene.svg'

const drawing = new DOMParser().parseFromString(
  decodeURIComponent(session.replace('data:image/svg+xml,', '')),
  'image/svg+xml',
)

it('adds all figures that a drawing needs, including figures within other figures', () => {
  const placed = [...drawing.querySelectorAll('use')].map((use) => use.getAttribute('href')!)
  // Without this check, a drawing with no `<use>` elements would pass the test below.
  expect(placed.length).toBeGreaterThan(10)
  const missing = placed.filter((name) => !drawing.querySelector(`[id="${name.slice(1)}"]`))
  expect(missing).toEqual([])
})
