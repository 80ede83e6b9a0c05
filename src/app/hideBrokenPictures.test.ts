/*
 * Checks which pictures are hidden after a failed load, using simulated events instead of real
 * downloads.
 */
import { expect, it } from 'vitest'
import { hideBrokenPictures } from './hideBrokenPictures'

it('hides a decorative picture that fails to load, until another picture loads in its place', () => {
  hideBrokenPictures()
  document.body.innerHTML = '<img alt=""><img alt="A map"><div contenteditable="true"><img></div>'
  const pictures = [...document.querySelectorAll('img')]
  const visibilities = () => pictures.map((picture) => picture.style.visibility)

  // These events don't bubble, so the listeners on `document` get them only in the capture phase.
  // The second picture stays visible for its `alt` text, the third because it is in an editor.
  for (const picture of pictures) picture.dispatchEvent(new Event('error'))
  expect(visibilities()).toEqual(['hidden', '', ''])
  pictures[0]!.dispatchEvent(new Event('load'))
  expect(visibilities()).toEqual(['', '', ''])
})
