/*
 * Checks that `getGeneralSettings` takes a limit that the back end sends and keeps the default for
 * one that it doesn't.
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

it('keeps the default length limit for messages if the back end sends none', async () => {
  answerRequests({ '*': { PROACTIVE_SEARCH_QUESTION_MIN_LENGTH: 80 } })
  await store.dispatch('settings/getGeneralSettings')
  // 500 is the module's default, while 80 replaces the default of 50.
  expect(store.state.settings).toMatchObject({ msgMaxLength: 500, questionMinLength: 80 })
  expect(store.state.settings.googleMapsApiKey).toBeUndefined()
})
