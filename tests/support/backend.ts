import { beforeEach, vi } from 'vitest'
import { createBackend } from '../../backend/handler'
import { demoPassword } from '../../backend/seed/accounts'
import { getLocalStorage } from '@/core/storage'

/**
 * Answers the requests of each test in a file with the local back end, fresh each time.
 * `signIn('client')` logs a demo account in and stores its token as the app does.
 */
export function useLocalBackend() {
  const backend = createBackend()

  const request = (address: RequestInfo | URL, options?: RequestInit) =>
    new Request(typeof address === 'string' ? new URL(address, location.href) : address, options)

  beforeEach(() => {
    backend.reset()
    getLocalStorage().clear()
    vi.stubGlobal('fetch', async (address: RequestInfo | URL, options?: RequestInit) => {
      const sent = request(address, options)
      if (new URL(sent.url).origin !== location.origin)
        throw new TypeError(`No network in tests: ${sent.url}`)
      return backend.fetch(sent)
    })
  })

  async function signIn(word: string) {
    const account = backend.state.accounts.find((candidate) => candidate.case === word)
    if (!account) throw new Error(`There is no demo account "${word}"`)
    const Authorization = `Basic ${btoa(`${account.email}:${demoPassword}`)}`
    const reply = await backend.fetch(request('/Auth/login', { method: 'POST', headers: { Authorization } }))
    const { SSOcookie, role } = await reply.json()
    if (!SSOcookie) throw new Error(`"${word}" can't log in`)
    getLocalStorage().setItem('SSOcookie', SSOcookie)
    getLocalStorage().setItem('role', JSON.stringify(role))
    return account
  }

  return { ...backend, signIn }
}
