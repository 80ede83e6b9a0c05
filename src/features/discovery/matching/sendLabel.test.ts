/*
 * Checks which text key and count sendLabel returns for empty, short and sufficient descriptions.
 */
import { expect, it } from 'vitest'
import { sendLabel } from './sendLabel'

it.each([
  [0, 50, true, 'messageLength', 50],
  [30, 20, true, 'msgLengthToGo', 20],
  [50, 0, true, 'messageGetMatch', undefined],
  [401, -351, false, 'messageContinueButton', undefined],
])('%i characters, %i missing, signed in %s: %s', (length, missing, isLoggedIn, key, count) => {
  const [found, shown] = sendLabel(length, missing, isLoggedIn)
  // Compares just the key's last segment; the count is undefined once nothing is missing.
  expect([found.split('.').at(-1), shown]).toEqual([key, count])
})
