/*
 * Checks how the type and size of the hour limit decide the message and its values.
 */
import { expect, it } from 'vitest'
import { rescheduleRule } from './rescheduleRule'

const singular = 'appointments.resscheduleBufferHour'

// The text '0' is truthy and keeps its values, but the number 0 counts as no limit.
it.each([
  [24, { key: 'theirs', values: { bufferHours: 24 } }],
  ['1', { key: singular, values: { bufferHours: '1' } }],
  ['0', { key: singular, values: { bufferHours: '0' } }],
  [0, { key: 'theirs', values: {} }],
  [undefined, { key: 'theirs', values: {} }],
])('chooses the message for a limit of %j hours', (bufferHours, rule) => {
  const rescheduleConstraintObj = { translationKey: 'theirs', translationParams: { bufferHours } }
  expect(rescheduleRule({ rescheduleConstraintObj })).toEqual(rule)
})
