/*
 * Tests the notch watcher against a fake Android bridge and fake timers. The bridge answers at
 * once, so only the delays of the resize handler need the clock to be moved on.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { watchNotchInsets } from './notchInsets'

const root = document.documentElement

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  root.removeAttribute('style')
  delete window.AndroidNotch
})

it("keeps the insets and the body's margin correct when the phone is rotated quickly", () => {
  const answer = (pixels: number) => (success: (pixels: number) => void) => success(pixels)
  // One side fails on purpose: its variable must stay unset while the other sides still get
  // theirs.
  window.AndroidNotch = {
    getInsetRight: answer(0),
    getInsetBottom: (_, fail) => fail('no answer'),
    getInsetLeft: answer(24),
  }
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  document.body.style.marginTop = '5px'
  watchNotchInsets()
  root.style.setProperty('--safea-area-top', '47px')

  window.dispatchEvent(new Event('resize'))
  vi.advanceTimersByTime(60)
  // This second resize comes at 60 ms, while the margin is still 1px. The watcher must keep the
  // 5px it saved first, or it would restore 1px.
  window.dispatchEvent(new Event('resize'))
  expect(document.body.style.marginTop).toBe('1px')

  // The margin returns at 100 ms, and the last class update runs at 260 ms (60 + 100 + 100).
  vi.advanceTimersByTime(300)
  expect(document.body.style.marginTop).toBe('5px')
  expect(document.body.className).toBe('body--notch-top')
  expect(root.style.getPropertyValue('--notch-inset-left')).toBe('24px')
  expect(root.style.getPropertyValue('--notch-inset-bottom')).toBe('')
  expect(logged).toHaveBeenCalledWith('Failed to get insets bottom:', 'no answer')
})
