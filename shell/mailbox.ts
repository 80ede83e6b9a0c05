/** Keeps what arrives until somebody listens: a tapped notice or link can be what starts the app. */
export function createMailbox<Message>() {
  const handlers: ((message: Message) => void)[] = []
  let waiting: Message[] = []

  return {
    deliver(message: Message) {
      if (handlers.length) handlers.forEach((handler) => handler(message))
      else waiting.push(message)
    },
    listen(handler: (message: Message) => void) {
      handlers.push(handler)
      waiting.forEach(handler)
      waiting = []
    },
  }
}
