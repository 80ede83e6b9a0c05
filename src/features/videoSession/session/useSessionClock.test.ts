/*
 * Runs the session clock under fake timers, inside a component that renders nothing.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { useSessionClock } from './useSessionClock'

it('counts down the extra time when it has begun, and stops at zero', () => {
  vi.useFakeTimers()
  const { clock, run } = mount(defineComponent({ setup: useSessionClock, render: () => null })).vm
  run({ start: 0, duration: 700_000, extra: 300_000, now: 681_000 })

  const after = (seconds: number) => vi.advanceTimersByTime(seconds * 1000) && clock.countdown
  // The extra time begins at 700 seconds. From 681, the ten-second steps reach 691 and then 701,
  // which leaves 299 seconds.
  expect([after(10), after(10), after(1)]).toEqual(['', '04 : 59', '04 : 58'])
  expect(clock.elapsedShare).toBeCloseTo(70.1)
  expect(after(400)).toBe('00 : 00')
})
