const bytes = (text: string) => new TextEncoder().encode(text)

/**
 * A session token holds its account's id and a signature, so it stays valid after a restart with the same key. The
 * tokens of ended sessions are remembered only while the server runs.
 */
export function createSessions(secret: string) {
  const ended = new Set<string>()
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
      return `${session}.${await sign(session)}`
    },
    async accountId(token: string) {
      const [accountId, nonce, signature] = token.split('.')
      if (!accountId || ended.has(token) || signature !== (await sign(`${accountId}.${nonce}`)))
        return undefined
      return accountId
    },
    end: (token: string) => void ended.add(token),
  }
}

export type Sessions = ReturnType<typeof createSessions>
