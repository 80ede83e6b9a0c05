/*
 * Checks that a loaded provider is merged beside the others and that a failed request leaves the
 * empty settings in place.
 */
import { expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { createStore } from '..'

it('loads one provider’s settings without changing the others, and doesn’t reject on a failure', async () => {
  useTexts()
  const store = createStore()
  const apple = { clientIds: [{ client: 'web', clientId: 'a' }] }
  // '*' answers the requests that no other entry matches, so the one for `google` fails.
  answerRequests({ 'GET /api/v2/settings/apple': apple, '*': new Error('offline') })
  expect(await store.dispatch('socialLogin/getSettings', 'apple')).toBeUndefined()
  expect(await store.dispatch('socialLogin/getSettings', 'google')).toBeUndefined()
  const empty = { clientIds: [], scopes: [] }
  expect(store.state.socialLogin.settings).toEqual({ apple, quillo: empty, google: empty })
})
