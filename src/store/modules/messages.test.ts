/*
 * Checks that choosing a chat partner stores a copy each time, even when the details are the same.
 */
import { expect, it } from 'vitest'
import { createStore } from '..'

it('stores a new object when the same chat partner is chosen again, so that the chat notices it', () => {
  const store = createStore()
  const choose = () => {
    store.commit('messages/updateSelectedUserToMessage', { id: 1, name: 'Ana', receiverRole: 'prov' })
    return store.state.messages.selectedUserToMessage
  }
  const first = choose()
  // `toBe` compares identity, so equal content alone wouldn't pass for a new object.
  expect(choose()).not.toBe(first)
  expect(first).toEqual({ id: 1, name: 'Ana', receiverRole: 'prov', pemixURL: '' })
})
