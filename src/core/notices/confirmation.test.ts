import { expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import { askConfirmation } from './confirmation'

it('tells screen readers what it asks, and closes on a tap beside it', async () => {
  await mountApp(defineComponent({ template: '<p />' }))
  const answered = vi.fn()
  askConfirmation('Sure?').then(answered)
  const backdrop = await vi.waitUntil(() => document.querySelector('.q-dialog__backdrop'))
  const dialog = document.querySelector('[role=dialog]')
  expect(dialog?.getAttribute('aria-label')).toBe('Confirmation required: Sure?')
  backdrop.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  await vi.waitFor(() => expect(answered).toHaveBeenCalledExactlyOnceWith(false))
})
