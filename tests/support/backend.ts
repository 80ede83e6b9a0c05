import { beforeEach } from 'vitest'
import { createBackend } from '../../backend'
import { outboxIn } from '../../backend/local/outbox'
import { accountsIn, demoAccount } from '../../backend/people/records'
import { demoPassword } from '../../backend/people/seed/newPerson'
import { takeToken } from '@/core/personalData'
import { getLocalStorage } from '@/core/storage'
import { answerRequests } from './replies'

/**
 * Answers the requests of each test in a file with the local back end, fresh each time. `signIn('client')` logs a demo
 * account in and stores its token as the app does.
 */
export function useLocalBackend() {
  const backend = createBackend()

  async function answer(request: Request): Promise<Response> {
    if (new URL(request.url).origin === location.origin) return backend.fetch(request)
    throw new TypeError(`No network in tests: ${request.url}`)
  }

  beforeEach(() => {
    backend.reset()
    getLocalStorage().clear()
    answerRequests({}, answer)
  })

  async function signIn(word: string) {
    const account = demoAccount(backend, word)
    const Authorization = `Basic ${btoa(`${account.email}:${demoPassword}`)}`
    const login = new Request(new URL('/Auth/login', location.href), {
      method: 'POST',
      headers: { Authorization },
    })
    const { SSOcookie, role } = await (await backend.fetch(login)).json()
    if (!SSOcookie) throw new Error(`"${word}" can't log in`)
    getLocalStorage().setItem('SSOcookie', SSOcookie)
    takeToken(SSOcookie)
    getLocalStorage().setItem('role', JSON.stringify(role))
    return account
  }

  /**
   * The records that tests need most. Others can be read with the back end's functions, such as `surveysIn(backend)`.
   */
  const state = {
    get accounts() {
      return accountsIn(backend)
    },
    get outbox() {
      return outboxIn(backend)
    },
  }

  return { ...backend, state, answer, signIn }
}
