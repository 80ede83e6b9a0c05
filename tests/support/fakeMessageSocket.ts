import { flushPromises } from '@vue/test-utils'
import type { App } from 'vue'
import type { SocketMessage } from '@/core/messageSocket'

/** A plug-in in place of the message socket: it lists what screens send, and hands them what the test says. */
export function fakeMessageSocket({ isLost = false } = {}) {
  const receivers = new Map<string, (message: SocketMessage) => void>()
  const sent: SocketMessage[] = []

  return {
    install(app: App) {
      app.provide('wsObj', {
        isLost: () => isLost,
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
}
