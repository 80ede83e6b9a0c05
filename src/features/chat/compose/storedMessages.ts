import { getStore } from '@/core/sharedInstances'
import { getUnfinishedStorage } from '@/core/storage'
import type { UnsentMessage } from '@/types/chatMessage'

/** An unsent message as it is stored, without its file. `owner` is the id of the user who wrote it. */
type KeptMessage = UnsentMessage & { owner: string }

export const storedMessages = () =>
  new Map(getUnfinishedStorage().getJson<[string, KeptMessage][]>('unsentMessages'))

export const isKept = (key: string) => storedMessages().has(key)

function store(messages: Map<string, KeptMessage>): void {
  if (messages.size) getUnfinishedStorage().setItem('unsentMessages', JSON.stringify([...messages]))
  else getUnfinishedStorage().removeItem('unsentMessages')
}

export function storeMessage(message: UnsentMessage): void {
  const { userUuid: owner } = getStore().state.userInfo
  store(storedMessages().set(message.key, { ...message, file: undefined, owner }))
}

export function dropMessage(key: string): void {
  const messages = storedMessages()
  if (messages.delete(key)) store(messages)
}
