// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { demoPassword } from '../people/seed/newPerson'

const backend = createBackend()

async function signIn(email: string) {
  const login = new Request('http://localhost/Auth/login', {
    method: 'POST',
    headers: { Authorization: `Basic ${btoa(`${email}:${demoPassword}`)}` },
  })
  const { SSOcookie } = await (await backend.fetch(login)).json()
  return async (method: string, path: string, body?: unknown) => {
    const init = { method, headers: { SSOcookie }, body: JSON.stringify(body) }
    return (await backend.fetch(new Request(`http://localhost/api/nps/v1${path}`, init))).json()
  }
}

it('offers a survey only to its own user, and only until it is answered', async () => {
  const ask = await signIn('maya@example.com')
  expect(await ask('GET', '/nps-check')).toEqual({})
  await ask('POST', '/create', { eventTypeCode: 'VIDEO_SESSION' })
  const { uuid } = await ask('GET', '/nps-check')

  await ask('POST', '/save-answer', { uuid, questionCode: 'SCORE', answer: 4 })
  expect(await ask('GET', `/get-question/${uuid}`)).toMatchObject({ questionCode: 'LESS_SATISFIED' })
  const askAsOther = await signIn('andrei@example.com')
  expect(await askAsOther('GET', `/get-question/${uuid}`)).toHaveProperty('errorMessage')

  await ask('POST', '/save-answer', { uuid, questionCode: 'LESS_SATISFIED', answer: 'Too short' })
  expect(await ask('GET', `/get-question/${uuid}`)).toMatchObject({ finished: true })
  expect(await ask('GET', '/nps-check')).toEqual({})
})
