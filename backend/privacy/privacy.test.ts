import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { outboxIn } from '../local/outbox'
import { demoAccount, specialistsIn } from '../people/records'
import { demoPassword } from '../people/seed/newPerson'

const backend = createBackend()
beforeEach(() => backend.reset())

const send = (method: string, path: string, headers: Record<string, string>, body?: string) =>
  backend.fetch(new Request(`http://localhost${path}`, { method, headers, body }))

it('exports a person’s own data, without secrets or what others noted in private', async () => {
  const text = await (await askAs(backend, 'client')('/rest/client/downloadProfile')).text()
  for (const own of ['maya@example.com', 'Insomnia', 'Slept seven hours', 'Blood test', 'Andrei Munteanu']) {
    expect(text).toContain(own)
  }
  for (const foreign of [demoPassword, 'Ask about work next time']) expect(text).not.toContain(foreign)
})

it('ends a deleted specialist’s other sessions, login and listing for good', async () => {
  const specialist = demoAccount(backend, 'specialist')
  const elsewhere = askAs(backend, 'specialist')
  await send('DELETE', '/rest/v2/account', { SSOcookie: await backend.env.sessions.start(specialist.uuid) })

  expect(await (await elsewhere('/rest/v2/public/islogged')).json()).toBe(false)
  const Authorization = `Basic ${btoa(`${specialist.email}:${demoPassword}`)}`
  expect((await send('POST', '/Auth/login', { Authorization })).status).toBe(405)
  expect(specialistsIn(backend)).not.toContain(specialist)

  // A link for a new password would bring the account back.
  await send('POST', '/rest/v2/public/account/canLogin', {}, specialist.email)
  expect(outboxIn(backend).map(({ text }) => text)).toEqual(['Hello Andrei, your account has been deleted.'])
})
