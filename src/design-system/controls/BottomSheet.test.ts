/*
 * Checks that pressing the backdrop of an open sheet emits `false`. The backdrop is outside the
 * wrapper, so the test polls `document` for it.
 */
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import BottomSheet from './BottomSheet.vue'

it('closes on a tap beside it', async () => {
  const sheet = await mountApp(BottomSheet, { props: { modelValue: true } })
  const backdrop = await vi.waitUntil(() => document.querySelector('.q-dialog__backdrop'))
  backdrop.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  expect(sheet.emitted('update:modelValue')).toEqual([[false]])
})
