/*
 * Checks how `groupMessages` splits and sorts messages, using a table of inputs and expected
 * bubbles.
 */
import { expect, it } from 'vitest'
import { groupMessages } from './bubbles'

/**
 * The date, in milliseconds, also identifies a message in the expected results. For example,
 * 70_000 starts a new bubble although it follows 50_000 closely, because the first message is at
 * 0.
 */
const at = (date: number, more = {}) => ({ key: Symbol(), date, message: '', senderRole: 'CUST', ...more })

it.each([
  ['a minute apart', [at(0), at(60_000)], [[0, 60_000]]],
  ['more than a minute apart', [at(0), at(60_001)], [[0], [60_001]]],
  ['by the time since the first message', [at(0), at(50_000), at(70_000)], [[0, 50_000], [70_000]]],
  ['of two people', [at(0), at(1, { senderRole: 'PROV' })], [[0], [1]]],
  ['around a file', [at(0), at(1, { docID: 5 }), at(2, { docID: 0 }), at(3)], [[0], [1], [2, 3]]],
  ['out of order', [at(2), at(1)], [[1, 2]]],
])('groups messages %s', (_, messages, dates) => {
  expect(groupMessages(messages).map((bubble) => bubble.map(({ date }) => date))).toEqual(dates)
})
