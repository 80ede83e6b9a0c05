import { getStore } from '@/core/sharedInstances'
import { getSessionStorage } from '@/core/storage'
import type { UnsentMessage } from '@/types/chatMessage'

/** An unsent message as the tab keeps it over page loads: without its file. */
type KeptMessage = Omit<UnsentMessage, 'file' | 'token'> & { owner: string }

export function keptMessages(): Map<string, KeptMessage> {
  try {
    return new Map(JSON.parse(getSessionStorage().getItem('unsentMessages') ?? '[]'))
  } catch {
    return new Map()
  }
}

function store(messages: Map<string, KeptMessage>): void {
  if (messages.size) getSessionStorage().setItem('unsentMessages', JSON.stringify([...messages]))
  else getSessionStorage().removeItem('unsentMessages')
}

export function keepMessage(message: UnsentMessage): void {
  const { userUuid: owner } = getStore().state.userInfo
  const kept = { ...message, file: undefined, token: undefined, owner }
  store(keptMessages().set(message.key, kept))
}

export function dropMessage(key: string): void {
  const messages = keptMessages()
  if (messages.delete(key)) store(messages)
}
