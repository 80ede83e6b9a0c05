/*
 * Checks that an empty reply about new terms is asked for again, while one with fields is answered
 * from the store: three dispatches return `{}`, `terms` and `terms`, but send two requests.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('keeps a reply about new terms, but not an empty one', async () => {
  const terms = { acceptedTerms: false, shouldValidatePhone: true }
  const replies = [{}, terms]
  const asked = answerRequests({ 'GET /rest/v2/account/newTerms': () => replies.shift() })
  const ask = () => store.dispatch('termsAndConditions/getNewSpecialistTerms')
  expect([await ask(), await ask(), await ask()]).toEqual([{}, terms, terms])
  expect(asked).toHaveLength(2)
})
