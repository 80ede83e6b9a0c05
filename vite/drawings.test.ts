import { expect, it } from 'vitest'
import session from '@/design-system/pictures/session.scene.svg'

const drawing = new DOMParser().parseFromString(
  decodeURIComponent(session.replace('data:image/svg+xml,', '')),
  'image/svg+xml',
)

it('puts every figure that a drawing places into it, with those that they are made of', () => {
  const placed = [...drawing.querySelectorAll('use')].map((use) => use.getAttribute('href')!)
  expect(placed.length).toBeGreaterThan(10)
  const missing = placed.filter((name) => !drawing.querySelector(`[id="${name.slice(1)}"]`))
  expect(missing).toEqual([])
})
