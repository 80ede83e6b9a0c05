/*
 * Checks the confirmation dialog in a mounted app: its label for screen readers, the answer when
 * it is dismissed, and the button that has the focus at first.
 */
import { expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import { askConfirmation } from './confirmation'

const page = defineComponent({ template: '<p />' })

it('tells screen readers what it asks, and closes on a tap beside it', async () => {
  await mountApp(page)
  const answered = vi.fn()
  askConfirmation('Sure?').then(answered)
  const backdrop = await vi.waitUntil(() => document.querySelector('.q-dialog__backdrop'))
  const dialog = document.querySelector('[role=dialog]')
  expect(dialog?.getAttribute('aria-label')).toBe('Confirmation required: Sure?')
  // A tap on the backdrop must count as a refusal. The promise resolves to false instead of
  // staying open.
  backdrop.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  await vi.waitFor(() => expect(answered).toHaveBeenCalledExactlyOnceWith(false))
})

// For a deletion, the focus is on the button that refuses, so pressing Enter at once deletes
// nothing. `yesOrNo` only changes that button's text from "Cancel" to "No".
it.each([
  [{}, 'OK'],
  [{ isDeletion: true }, 'Cancel'],
  [{ isDeletion: true, yesOrNo: true }, 'No'],
])('with %o, the focus is on "%s"', async (options, button) => {
  await mountApp(page)
  void askConfirmation('Sure?', options)
  await vi.waitFor(() => expect(document.activeElement?.textContent).toBe(button))
})
