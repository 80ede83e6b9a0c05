/*
 * Checks that the message dialog clears the selected partner in the store in both ways it can end:
 * by being closed, or by being unmounted while open.
 */
import { expect, it } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import QPemixModal from '@/design-system/controls/QPemixModal.vue'
import { createStore } from '@/store'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import { fakeMessageSocket } from '../../../tests/support/fakeMessageSocket'
import QDlgSendMessage from './QDlgSendMessage.vue'

it.each(['closed', 'removed with its page'])('deselects the partner when the dialog is %s', async (end) => {
  answerRequests({ '*': {} })
  const store = createStore()
  // A partner must be selected beforehand, or the final check would pass without the dialog doing
  // anything.
  store.commit('messages/updateSelectedUserToMessage', { id: 7, name: 'Ana' })
  const props = { modelValue: true, userRole: 'prov' }
  const dialog = await mountApp(QDlgSendMessage, { props, store, plugins: [pemixRoute, fakeMessageSocket()] })

  // The event is emitted by hand, so the test needn't wait for a closing animation.
  if (end === 'closed') dialog.getComponent(QPemixModal).vm.$emit('afterHide')
  else dialog.unmount()
  expect(store.state.messages.selectedUserToMessage.id).toBeUndefined()
})
