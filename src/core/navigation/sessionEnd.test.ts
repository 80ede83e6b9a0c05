/*
 * Checks when the end of a session makes the user leave the page, and how often clicks ask the
 * store about it. Fake timers control the pause between two checks, and the page loads are
 * recorded.
 */
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { watchPageLoads } from '../../../tests/support/core'
import { setStore, type SharedStore } from '@/core/sharedInstances'
import { leaveForSignIn, startSessionWatch } from './sessionEnd'

let pageLoads: string[]
beforeEach(() => {
  localStorage.clear()
  pageLoads = watchPageLoads()
})

it('lets a video call continue if a background request finds that the session has ended', () => {
  history.replaceState(null, '', '/customer-videoconference?idApp=7')
  onTestFinished(() => history.replaceState(null, '', '/'))
  leaveForSignIn('/', true)
  expect(pageLoads).toEqual([])
})

describe('startSessionWatch', () => {
  beforeEach(() => vi.useFakeTimers())

  it('checks the session at a click, but not within 5 s after the last check', async () => {
    // The answers are a failed request, a valid session and an ended one. Only the last may load a
    // page and clear the stored state.
    const dispatch = vi
      .fn()
      .mockRejectedValueOnce(new Error('offline'))
      .mockResolvedValueOnce(true)
      .mockResolvedValue(false)
    setStore({ dispatch } as unknown as SharedStore)
    const clickAfter = async (pause: number) => {
      await vi.advanceTimersByTimeAsync(pause)
      document.body.click()
      return dispatch.mock.calls.length
    }

    localStorage.setItem('SSOcookie', 'token')
    localStorage.setItem('automatedMatchingState', '{}')
    startSessionWatch()
    // This click never bubbles up to the document, so it counts only if the watch listens in the
    // capture phase.
    document.body.addEventListener('click', (click) => click.stopPropagation(), { once: true })
    expect(await clickAfter(0)).toBe(1)
    expect(await clickAfter(1000)).toBe(1)
    // The pauses add up to 1000 + 4000 = 5000 ms since the first check, so this click checks
    // again.
    expect(await clickAfter(4000)).toBe(2)
    expect(pageLoads).toEqual([])
    expect(localStorage.getItem('automatedMatchingState')).toBe('{}')
    expect(await clickAfter(5000)).toBe(3)
    // `clickAfter` returns before the store's answer is handled. This lets the pending promises
    // finish.
    await vi.advanceTimersByTimeAsync(0)
    expect(pageLoads).toEqual(['/'])
    expect(localStorage.getItem('automatedMatchingState')).toBeNull()
    expect(dispatch).toHaveBeenCalledWith('userInfo/getIsLoggedIn', true)
  })
})
