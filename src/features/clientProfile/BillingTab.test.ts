/*
 * Signs in to the local backend as a client, ticks a checkbox in the billing tab and follows
 * `isEdited` through the save.
 */
import { expect, it, vi } from 'vitest'
import type { ProfileTab } from '@/features/profileTabs'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import BillingTab from './BillingTab.vue'

const { signIn } = useLocalBackend()

it('counts as edited from a choice until it is saved', async () => {
  await signIn('client')
  const tab = await mountApp(BillingTab)
  const { isEdited, save } = tab.vm as unknown as ProfileTab
  // The checkbox can be clicked only when the loaded form has replaced the skeleton.
  await vi.waitFor(() => expect(tab.find('.q-skeleton').exists()).toBe(false))
  expect(isEdited()).toBe(false)
  await tab.get('.q-checkbox').trigger('click')
  expect(isEdited()).toBe(true)
  await save()
  expect(isEdited()).toBe(false)
})
