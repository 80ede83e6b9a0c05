import { getStore } from '@/core/sharedInstances'
import { getSessionStorage } from '@/core/storage'
import type { UnsentMessage } from '@/types/chatMessage'

/** An unsent message as it is kept in session storage, without its file. `owner` is the id of the user who wrote it. */
type KeptMessage = UnsentMessage & { owner: string }

export function keptMessages(): Map<string, KeptMessage> {
  try {
    return new Map(JSON.parse(getSessionStorage().getItem('unsentMessages') ?? '[]'))
  } catch {
    return new Map()
  }
}

export const isKept = (key: string) => keptMessages().has(key)

function store(messages: Map<string, KeptMessage>): void {
  if (messages.size) getSessionStorage().setItem('unsentMessages', JSON.stringify([...messages]))
  else getSessionStorage().removeItem('unsentMessages')
}

export function keepMessage(message: UnsentMessage): void {
  const { userUuid: owner } = getStore().state.userInfo
  store(keptMessages().set(message.key, { ...message, file: undefined, owner }))
}

export function dropMessage(key: string): void {
  const messages = keptMessages()
  if (messages.delete(key)) store(messages)
}
