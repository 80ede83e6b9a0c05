const bytes = (text: string) => new TextEncoder().encode(text)

/**
 * A session token holds its account's id and a signature, so it stays valid after a restart with the same key. The
 * tokens of ended sessions are remembered only while the server runs.
 */
export function createSessions(secret: string) {
  const ended = new Set<string>()
  /** The valid tokens of each account whose password has changed. Older tokens of such an account are refused. */
  const valid = new Map<string, Set<string>>()
  const key = crypto.subtle.importKey('raw', bytes(secret), { name: 'HMAC', hash: 'SHA-256' }, false, [
    'sign',
  ])

  async function sign(text: string) {
    const signature = await crypto.subtle.sign('HMAC', await key, bytes(text))
    return Array.from(new Uint8Array(signature), (byte) => byte.toString(16).padStart(2, '0')).join('')
  }

  return {
    async start(accountId: string) {
      const session = `${accountId}.${crypto.randomUUID()}`
      const token = `${session}.${await sign(session)}`
      valid.get(accountId)?.add(token)
      return token
    },
    async accountId(token: string) {
      const [accountId, nonce, signature] = token.split('.')
      if (!accountId || ended.has(token) || signature !== (await sign(`${accountId}.${nonce}`)))
        return undefined
      return valid.get(accountId)?.has(token) === false ? undefined : accountId
    },
    end: (token: string) => void ended.add(token),
    /** Ends all sessions of an account except for the one with this token. */
    endOthers: (accountId: string, token: string) => void valid.set(accountId, new Set([token])),
  }
}

export type Sessions = ReturnType<typeof createSessions>
