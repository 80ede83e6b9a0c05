import { expect, it } from 'vitest'
import { hideBrokenPictures } from './hideBrokenPictures'

it('hides a decorative picture that fails to load, until another picture loads in its place', () => {
  hideBrokenPictures()
  document.body.innerHTML = '<img alt=""><img alt="A map">'
  const [plain, telling] = document.querySelectorAll('img')
  const visibilities = () => [plain!, telling!].map((picture) => picture.style.visibility)

  for (const picture of [plain!, telling!]) picture.dispatchEvent(new Event('error'))
  expect(visibilities()).toEqual(['hidden', ''])
  plain!.dispatchEvent(new Event('load'))
  expect(visibilities()).toEqual(['', ''])
})
