import { sign, verify } from 'hono/jwt'

/**
 * A session token names its account and is signed, so it stays valid after a restart with the same key. The tokens of
 * ended sessions are remembered only while the server runs.
 */
export function createSessions(secret: string) {
  const ended = new Set<string>()
  /** The valid tokens of each account whose password has changed. Older tokens of such an account are refused. */
  const valid = new Map<string, Set<string>>()

  return {
    async start(accountId: string) {
      const token = await sign({ accountId, nonce: crypto.randomUUID() }, secret)
      valid.get(accountId)?.add(token)
      return token
    },
    async accountId(token: string) {
      const session = await verify(token, secret, 'HS256').catch(() => undefined)
      if (!session || ended.has(token)) return undefined
      const accountId = String(session.accountId)
      return valid.get(accountId)?.has(token) === false ? undefined : accountId
    },
    end: (token: string) => void ended.add(token),
    /** Ends all sessions of an account except for the one with this token. */
    endOthers: (accountId: string, token: string) => void valid.set(accountId, new Set([token])),
  }
}

export type Sessions = ReturnType<typeof createSessions>
