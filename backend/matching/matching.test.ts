// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { domains } from '../catalogs/fields'
import { messagesIn } from '../messages/records'
import { clientChangesIn } from '../people/blocking'
import { personById } from '../people/records'
import { matchingsIn } from './seed'

// No answer is saved beforehand, so the condition has to come from the `SYMPTOM` in this request
// alone.
it('finds the medical condition from answers that were given before the login', async () => {
  const domainId = domains.find(({ code }) => code === 'MEDICAL')?.id
  const answers = { PROBLEM_SHORT: 'My head hurts', SYMPTOM: 'HEADACHE' }
  const ask = askAs(createBackend(), 'client')
  const reply = await ask('/rest/v2/public/match/query', { domainId, lang: 'EN', answers })
  expect(await reply.json()).toMatchObject({ condition: { id: 'HEADACHE' } })
})

it('continues with the same symptom if the visitor signs in half-way', async () => {
  const backend = createBackend()
  const domainId = domains.find(({ code }) => code === 'MEDICAL')?.id
  // Saves an answer, then asks for the next question. The order matters, because the questions
  // route only moves on after a save has set `isNextDue`.
  const answerAs = async (
    word: string | undefined,
    questionCode: string,
    answer: string,
    requestId?: string,
  ) => {
    const ask = askAs(backend, word)
    const data = { requestId, domainId, questionCode, answer }
    const id = await (await ask('/rest/v2/public/match/saveAnswer', data)).json()
    const [next] = await (await ask(`/rest/v2/public/match/questions/${domainId}/en`)).json()
    return { id, next }
  }
  // This id belongs to the visitors' record. Sending it with the next answer lets the signed-in
  // client's record take over the dialogue.
  const { id } = await answerAs(undefined, 'PROBLEM_SHORT', 'My head hurts')
  // `SYMPTOM` is then the only answered code, so the first of the headache's own questions
  // follows.
  expect((await answerAs('client', 'SYMPTOM', 'HEADACHE', id)).next).toMatchObject({ code: 'INTENSITY' })
})

it('sends a visitor’s description of the problem to the specialist who is found after the login', async () => {
  const backend = createBackend()
  const domainId = domains.find(({ code }) => code === 'PSIHO')?.id
  const answer = { domainId, questionCode: 'PROBLEM', answer: 'I lie awake at night', languageCode: 'EN' }
  const visitor = askAs(backend)
  // The description is stored in the visitors' record. The client's request finds that record by
  // its id, and only then is there a sender for the chat message.
  const requestId = await (await visitor('/rest/v2/public/match/saveAnswer', answer)).json()
  const { matchedSpecialistId } = await (
    await askAs(backend, 'client')(`/rest/v2/match/${requestId}/specialist`)
  ).json()
  expect(messagesIn(backend).at(-1)).toMatchObject({ to: matchedSpecialistId, text: answer.answer })
})

it('proposes no specialist who has blocked the client, or who takes no part in the matching', async () => {
  const backend = createBackend()
  const domainId = domains.find(({ code }) => code === 'PSIHO')?.id
  const found = async () => {
    const reply = await askAs(backend, 'client')('/rest/v2/public/match/query', { domainId, lang: 'EN' })
    // Forgets who was matched. Otherwise the next search would skip this specialist for having
    // been found already, and the test would pass without the block having any effect.
    matchingsIn(backend).clear()
    return (await reply.json()).userId
  }
  const specialistId = await found()
  const entry = { specialistId, clientId: 1001, date: 0, comment: '' }
  clientChangesIn(backend).push({ ...entry, status: 'Blocked' })
  const next = await found()
  personById(backend, next).practice!.preferences.proactiveSearch = false
  // Three different ids show that the second search passed over the blocked specialist, and the
  // third one also the specialist who had left the matching.
  expect(new Set([specialistId, next, await found()]).size).toBe(3)
})
