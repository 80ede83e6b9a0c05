// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'

/**
 * Shared by both users, so the specialist's request meets the survey that the client created.
 */
const backend = createBackend()

function signIn(word: string) {
  const ask = askAs(backend, word)
  return async (path: string, body?: unknown) => (await ask(`/api/nps/v1${path}`, body)).json()
}

it('offers a survey only to its own user, and only until it is answered', async () => {
  const ask = signIn('client')
  // Without a pending survey the uuid is undefined, and JSON leaves it out.
  expect(await ask('/nps-check')).toEqual({})
  await ask('/create', { eventTypeCode: 'VIDEO_SESSION' })
  const { uuid } = await ask('/nps-check')

  // A score of 4 is not above 8, so the question for less satisfied users must follow.
  await ask('/save-answer', { uuid, questionCode: 'SCORE', answer: 4 })
  expect(await ask(`/get-question/${uuid}`)).toMatchObject({ questionCode: 'LESS_SATISFIED' })
  const askAsOther = signIn('specialist')
  // Knowing the uuid is not enough: the survey belongs to the client.
  expect(await askAsOther(`/get-question/${uuid}`)).toHaveProperty('errorMessage')

  await ask('/save-answer', { uuid, questionCode: 'LESS_SATISFIED', answer: 'Too short' })
  expect(await ask(`/get-question/${uuid}`)).toMatchObject({ finished: true })
  expect(await ask('/nps-check')).toEqual({})
})
