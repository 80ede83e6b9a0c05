import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import BottomSheet from './BottomSheet.vue'

it('stays open when a double tap opens it, and closes on a later tap beside it', async () => {
  const sheet = await mountApp(BottomSheet, { props: { modelValue: true } })
  const tapBeside = async () => {
    const backdrop = await vi.waitUntil(() => document.querySelector('.q-dialog__backdrop'))
    backdrop.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }))
  }
  await tapBeside()
  await new Promise((resolve) => setTimeout(resolve, 350))
  expect(sheet.emitted('update:modelValue')).toBeUndefined()
  await tapBeside()
  expect(sheet.emitted('update:modelValue')).toEqual([[false]])
})
