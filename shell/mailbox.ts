/**
 * Keeps messages for the app, such as a tapped notification, until the app listens for them. They are kept in
 * `sessionStorage`, because the page can load more than once while the app starts.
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
