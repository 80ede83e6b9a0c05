/*
 * Checks that the free-meeting link in the limit notice starts with the same segment as the
 * current path.
 */
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { mountApp } from '../../../../tests/support/mountApp'
import { notify } from '@/core/notices/notify'
import { tellLimit } from './matchingNotices'

it.each([
  ['/customer/automated-matching', '/customer/free-meeting'],
  ['/en/automated-matching', '/en/free-meeting'],
])('the notice about the limit on %s links to %s', async (path, freeMeeting) => {
  await mountApp(() => h('div'))
  // The link is built when tellLimit runs, so the path must be set first.
  window.history.replaceState({}, '', path)
  const notice = vi.spyOn(notify, 'notice')
  tellLimit()
  expect(notice).toHaveBeenCalledWith(expect.objectContaining({ freeMeeting }))
})
