/*
 * Plays the order of events in a tap by hand: focus while the control is pressed, then the new
 * focus, then the `click`. The caret starts at 1, so a full selection of "20" reads [0, 2].
 */
import { expect, it, vi } from 'vitest'
import { selectOnFocus } from './selectOnFocus'

it.each([
  ['selects a number at the end of a tap', '#number', [0, 2]],
  ['selects a number at the end of a tap beside it', '#control', [0, 2]],
  [
    'selects nothing after a right click, which has no end, when the next tap is in another field',
    '#other',
    [1, 1],
  ],
])('%s', (_, tapped, selection) => {
  document.body.innerHTML =
    '<div id="control" class="q-field__control" tabindex="-1"><input id="number" value="20"></div><input id="other">'
  const find = <Type extends HTMLElement>(selector: string) => document.querySelector<Type>(selector)!
  const number = find<HTMLInputElement>('#number')
  number.setSelectionRange(1, 1)
  number.addEventListener('focusin', selectOnFocus)
  // Only this focus finds the control pressed, which makes `selectOnFocus` wait for a `click` on
  // the window.
  const isPressed = vi.spyOn(find('#control'), 'matches').mockReturnValue(true)
  number.focus()
  isPressed.mockRestore()

  find(tapped).focus()
  find(tapped).click()
  expect([number.selectionStart, number.selectionEnd]).toEqual(selection)
})
