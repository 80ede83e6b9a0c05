// @vitest-environment node
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { domains } from '../catalogs/fields'

it('knows the condition behind answers that were given before the login', async () => {
  const domainId = domains.find(({ code }) => code === 'MEDICAL')?.id
  const answers = { PROBLEM_SHORT: 'My head hurts', SYMPTOM: 'HEADACHE' }
  const ask = askAs(createBackend(), 'client')
  const reply = await ask('/rest/v2/public/match/query', { domainId, lang: 'EN', answers })
  expect(await reply.json()).toMatchObject({ condition: { id: 'HEADACHE' } })
})
