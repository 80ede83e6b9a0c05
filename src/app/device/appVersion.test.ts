/*
 * Checks how versions are compared and how firmly the app asks for an update. An optional update
 * brings a notice at first and an alert once it has been known for more than ten days, while a
 * mandatory one brings the alert at once. The age is counted from a time in the local storage,
 * which the tests set to simulate earlier checks.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { getLocalStorage } from '@/core/storage'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { isUpdateNeeded, runVersionCheck } from './appVersion'

const DAY = 86_400_000

// The parts are compared as numbers: as text, "4.10.0" would come before "4.4.5". In the last row,
// "4.4" lacks a third part and still counts as older than "4.4.1".
it.each([
  ['4.4.5', '4.10.0', true],
  ['4.4.5', '5.0.0', true],
  ['4.4.5', '4.4.6', true],
  ['4.4.5', '4.4.5', false],
  ['4.4.5', '4.4.4', false],
  ['4.10.0', '4.9.9', false],
  ['5.0.0', '4.9.9', false],
  ['4.4', '4.4.1', true],
])('version %s needs an update when %s is the latest: %s', (mine, latest, needed) => {
  expect(isUpdateNeeded(mine, latest)).toBe(needed)
})

describe('The version check', () => {
  const alert = vi.fn<(message: string, onDismiss: () => void) => void>()
  const open = vi.fn()
  const exitApp = vi.fn()
  const offer = (version: string, mandatory = false) =>
    answerRequests({ '*': { android: { version, mandatory } } })

  beforeEach(() => {
    useTexts()
    vi.clearAllMocks()
    // A time left by one case would make the update look old in the next.
    getLocalStorage().clear()
    vi.spyOn(notify, 'info').mockReturnValue(() => {})
    vi.stubGlobal('cordova', { InAppBrowser: { open } })
    Object.assign(navigator, { notification: { alert }, app: { exitApp } })
  })

  // 9 and 11 days lie on either side of the ten-day limit.
  it.each([
    { firstSeen: 0, mandatory: false, insists: false },
    { firstSeen: 9, mandatory: false, insists: false },
    { firstSeen: 11, mandatory: false, insists: true },
    { firstSeen: 0, mandatory: true, insists: true },
  ])('update known for $firstSeen days, mandatory: $mandatory, enforced: $insists', async (known) => {
    // With 0 nothing is stored, so this check is the first to find the update.
    if (known.firstSeen) {
      getLocalStorage().setItem('appNeedsUpdate', String(Date.now() - known.firstSeen * DAY))
    }
    offer('99.0.0', known.mandatory)
    await runVersionCheck()
    expect(alert).toHaveBeenCalledTimes(known.insists ? 1 : 0)
    expect(notify.info).toHaveBeenCalledTimes(known.insists ? 0 : 1)
  })

  it('opens the app store and closes the app if the update is mandatory', async () => {
    offer('99.0.0', true)
    await runVersionCheck()
    expect(exitApp).not.toHaveBeenCalled()
    // The mocked alert never closes by itself, so the test calls the function that was passed for
    // its dismissal. Only then may the store open and the app close.
    alert.mock.lastCall?.[1]()
    expect(open).toHaveBeenCalledWith(expect.stringContaining('ro.pemix.app'), '_system')
    expect(exitApp).toHaveBeenCalled()
  })

  it('lets the user put off an update for ten days again if an earlier check found none', async () => {
    // Eleven days would be enough for an alert. The check that finds only 0.0.1 has to discard
    // this time, so that 99.0.0 counts as newly found.
    getLocalStorage().setItem('appNeedsUpdate', String(Date.now() - 11 * DAY))
    offer('0.0.1')
    await runVersionCheck()
    offer('99.0.0')
    await runVersionCheck()
    expect(alert).not.toHaveBeenCalled()
  })
})
