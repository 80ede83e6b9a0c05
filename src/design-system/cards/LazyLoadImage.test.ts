/*
 * Replaces the browser's `IntersectionObserver`, so that the test decides when the picture counts
 * as visible.
 */
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import LazyLoadImage from './LazyLoadImage.vue'

it('loads its picture only once it is in view', async () => {
  let scrollIntoView: (entries: { isIntersecting: boolean }[]) => void = () => {}
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(report: typeof scrollIntoView) {
        // Keeps the callback that the component hands to its observer, for the test to call.
        scrollIntoView = report
      }
      observe() {}
      disconnect() {}
    },
  )
  const image = await mountApp(LazyLoadImage, { props: { src: '/photo.jpg' } })
  scrollIntoView([{ isIntersecting: false }])
  await image.vm.$nextTick()
  expect(image.attributes('src')).not.toBe('/photo.jpg')

  scrollIntoView([{ isIntersecting: true }])
  await image.vm.$nextTick()
  expect(image.attributes('src')).toBe('/photo.jpg')

  // Once the picture has been in view, a new `src` is shown without another report from the
  // observer.
  await image.setProps({ src: '/other.jpg' })
  expect(image.attributes('src')).toBe('/other.jpg')
})
