/**
 * Keeps what arrives until somebody listens: a tapped notice or link can be what starts the app, and the start loads
 * more than one page before it shows a screen.
 */
export function createMailbox<Message>(name: string) {
  const key = `shell-${name}`
  const handlers: ((message: Message) => void)[] = []
  const waiting = (): Message[] => JSON.parse(sessionStorage.getItem(key) ?? '[]')

  return {
    deliver(message: Message) {
      if (handlers.length) handlers.forEach((handler) => handler(message))
      else sessionStorage.setItem(key, JSON.stringify([...waiting(), message]))
    },
    listen(handler: (message: Message) => void) {
      handlers.push(handler)
      const kept = waiting()
      sessionStorage.removeItem(key)
      kept.forEach(handler)
    },
  }
}
