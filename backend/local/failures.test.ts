// @vitest-environment node
import { setTimeout } from 'node:timers/promises'
import { expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { outboxIn } from './outbox'

const details = '/rest/v2/user/details'

// Each row holds the path told to fail, the path asked for and the first status. Host, query and
// final slash don't count, and a longer path matches only with "*". The second request gets 200
// because a failure is used up once.
it.each([
  [details, `${details}/?lang=en`, 500],
  [`http://localhost:8080${details}/?lang=en`, details, 500],
  [details, `${details}/credits`, 200],
  [`${details}/*`, `${details}/credits`, 500],
])('if %s is set to fail, %s is answered with %i, and then with 200', async (path, asked, status) => {
  const ask = askAs(createBackend(), 'client')
  await ask('/_local/fail', { path, how: 'error' })
  expect((await ask(asked)).status).toBe(status)
  expect((await ask(asked)).status).toBe(200)
})

it('can leave one request unanswered, which then has no effect', async () => {
  const backend = createBackend()
  const ask = askAs(backend, 'client')
  const path = '/rest/v2/client/resendActivationEmail'
  await ask('/_local/fail', { path, how: 'silence' })

  // The silenced request never settles, so the timer wins the race. The single message in the
  // outbox then comes from the second request.
  expect(await Promise.race([ask(path), setTimeout(100, 'no reply')])).toBe('no reply')
  expect((await ask(path)).status).toBe(200)
  expect(outboxIn(backend)).toHaveLength(1)
})
