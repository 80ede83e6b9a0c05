/*
 * Checks that a newer question or `forget` outdates a reply for the same field, while another
 * field's reply stays wanted.
 */
import { expect, it } from 'vitest'
import { createLatest } from './latestReply'

it('drops a reply if its field was requested again or cleared meanwhile', () => {
  const latest = createLatest()
  const first = latest.ask('reviews')
  const other = latest.ask('details')
  expect(first()).toBe(true)

  // The map now holds a new symbol for this field, so `first` no longer matches.
  const second = latest.ask('reviews')
  expect([first(), second(), other()]).toEqual([false, true, true])

  latest.forget('reviews')
  expect([second(), other()]).toEqual([false, true])
})
