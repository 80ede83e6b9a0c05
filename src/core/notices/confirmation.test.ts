import { expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { mountApp } from '../../../tests/support/mountApp'
import { askConfirmation } from './confirmation'

it('a tap beside the dialog closes it', async () => {
  await mountApp(defineComponent({ template: '<p />' }))
  const answered = vi.fn()
  askConfirmation('Sure?').then(answered)
  const backdrop = await vi.waitUntil(() => document.querySelector('.q-dialog__backdrop'))
  backdrop.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  await vi.waitFor(() => expect(answered).toHaveBeenCalledExactlyOnceWith(false))
})
