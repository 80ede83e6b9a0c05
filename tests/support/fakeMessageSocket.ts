import { flushPromises } from '@vue/test-utils'
import type { App } from 'vue'
import type { SocketMessage } from '@/core/messageSocket'

/**
 * A plugin that replaces the message socket. `sent` lists what components send, and `receive` simulates a message from
 * the server.
 */
export function fakeMessageSocket({ isLost = false } = {}) {
  const receivers = new Map<string, (message: SocketMessage) => void>()
  const sent: SocketMessage[] = []

  const socket = {
    isLost,
    install(app: App) {
      app.provide('wsObj', {
        isLost: () => socket.isLost,
        addCallBack: receivers.set.bind(receivers),
        send: (text: string) => sent.push(JSON.parse(text)),
      })
    },
    sent,
    async receive(type: string, data: unknown) {
      receivers.forEach((receiver) => receiver({ type, data }))
      await flushPromises()
    },
  }
  return socket
}
