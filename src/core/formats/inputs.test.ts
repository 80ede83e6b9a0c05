/*
 * Checks which keys a numeric input accepts and how lists become select options.
 */
import { expect, it } from 'vitest'
import { allowNumericKeys, toSelectOptions } from './inputs'

// The typed character decides, not the key's position, so Shift+4 fails as "$". The numpad's
// decimal key passes even when it types a comma.
it.each([
  [{ key: '4' }, false, true],
  [{ key: '$', shiftKey: true }, false, false],
  [{ key: 'a' }, false, false],
  [{ key: 'a', ctrlKey: true }, false, true],
  [{ key: 'v', ctrlKey: true }, false, false],
  [{ key: '.' }, false, false],
  [{ key: '.' }, true, true],
  [{ key: ',', code: 'NumpadDecimal' }, true, true],
  [{ key: 'ArrowLeft' }, false, true],
  [{ key: 'ArrowDown' }, false, false],
])('the key %j (with decimals: %s) is allowed: %s', (key, decimal, passes) => {
  // Without `cancelable`, `preventDefault` would have no effect and every key would seem allowed.
  const event = new KeyboardEvent('keydown', { ...key, cancelable: true })
  allowNumericKeys(event, decimal)
  expect(event.defaultPrevented).toBe(!passes)
})

it('creates select options from texts and from records', () => {
  expect(toSelectOptions(['a'])).toEqual([{ label: 'a', value: 'a' }])
  // The source fields stay beside the new ones.
  expect(toSelectOptions([{ code: 'RO', name: 'Romania' }], { code: 'value', name: 'label' })).toEqual([
    { code: 'RO', name: 'Romania', value: 'RO', label: 'Romania' },
  ])
  expect(toSelectOptions(undefined)).toEqual([])
})
