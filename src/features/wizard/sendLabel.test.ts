/*
 * Checks the send button's label for an empty, a short and a sufficient text, and for a visitor.
 */
import { expect, it } from 'vitest'
import { h } from 'vue'
import { getStore } from '@/core/sharedInstances'
import { mountApp } from '../../../tests/support/mountApp'
import { sendLabel } from './sendLabel'

it.each([
  [0, 50, true, 'At least 50 characters'],
  [30, 20, true, '20 characters to go'],
  [50, 0, true, 'Save'],
  [401, -351, false, 'Continue to authentification'],
])(
  'with %i characters typed and %i more needed (signed in: %s), the button says "%s"',
  async (length, missing, isLoggedIn, label) => {
    // The app is mounted first, because `sendLabel` reads the shared translator and store.
    await mountApp(() => h('div'))
    getStore().state.userInfo.isLoggedIn = isLoggedIn
    expect(sendLabel(length, missing, 'generic.save')).toBe(label)
  },
)
