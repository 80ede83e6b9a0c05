/*
 * Tests the confirmation of phone numbers through requests to a whole backend. A test asks for a
 * code, reads it from the local outbox, enters it and then checks whether a profile form can be
 * saved. Each test gets a new backend, and words such as `client` choose the demo account that
 * sends the request.
 */
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'

const record = { name: 'Maya', surname: 'Lind', timezone: 'UTC' }
const phone = { phoneCountryCode: 'Romania (+40)', phoneNumber: '0722123456' }

let backend: ReturnType<typeof createBackend>
beforeEach(() => void (backend = createBackend()))

async function askForCode(word: string): Promise<string> {
  await askAs(backend, word)('/rest/v2/client/sendValidationCode', {
    phoneNumber: 'Romania (+40)====0722123456',
  })
  const { outbox } = await (await askAs(backend)('/_local.json')).json()
  // The newest message must come first, because the last test asks one backend for two codes.
  return outbox[0].code
}

const enter = async (word: string, smsCode: string) =>
  (
    await askAs(backend, word)('/rest/v2/client/validatePhoneNumber', {
      smsCode,
      phoneNumber: '+40722123456',
    })
  ).ok

it.each(['/rest/v2/client/saveTabPersonal', '/rest/client/personalInfoSimple'])(
  '%s stores a new phone number only for the person who has entered its code',
  async (path) => {
    const save = async (word: string, change = {}) =>
      (await askAs(backend, word)(path, { ...record, ...phone, verifiedPhoneNumber: true, ...change })).ok
    expect(await save('client')).toBe(false)
    expect(await save('client', { phoneNumber: 'null' })).toBe(true)
    expect(
      await save('join-code', { phoneNumber: '' }),
      'this client needs a number to get codes for joining',
    ).toBe(false)

    const code = await askForCode('client')
    // Codes are kept by person id, so the company's attempt finds none and uses up none of the
    // client's tries.
    expect([await enter('company', code), await enter('client', code)]).toEqual([false, true])
    expect(await save('company')).toBe(false)
    expect(await save('client', { phoneCountryCode: 'Germany (+49)' })).toBe(false)
    expect(await save('client')).toBe(true)
  },
)

it('needs a new code after five wrong ones', async () => {
  const code = await askForCode('client')
  // Looping over the string enters `a` to `e`, which takes `triesLeft` from 5 to 0, so even the
  // right code fails afterwards.
  for (const wrong of 'abcde') await enter('client', wrong)
  expect(await enter('client', code)).toBe(false)
  expect(await enter('client', await askForCode('client'))).toBe(true)
})
