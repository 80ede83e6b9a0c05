/** One open socket, whatever carries it. */
export interface Socket {
  send(text: string): void
}

export interface SocketMessage {
  type: string
  data?: unknown
}

export function createSockets() {
  const messageSockets = new Map<Socket, string>()
  const shells = new Set<Socket>()
  let waiting: SocketMessage[] = []

  return {
    /** The app's message socket of a signed-in user. */
    addUser: (socket: Socket, accountId: string) => void messageSockets.set(socket, accountId),

    /** The socket over which `/_local` plays what comes to a phone from outside. */
    addShell(socket: Socket) {
      shells.add(socket)
      for (const event of waiting) socket.send(JSON.stringify(event))
      waiting = []
    },

    remove(socket: Socket) {
      messageSockets.delete(socket)
      shells.delete(socket)
    },

    receive(socket: Socket, text: string) {
      if (messageSockets.has(socket) && typeOf(text) === 'ping') socket.send(JSON.stringify({ type: 'pong' }))
    },

    /** Sends a message to every open page of a user. */
    push(accountId: string, message: SocketMessage) {
      for (const [socket, owner] of messageSockets) {
        if (owner === accountId) socket.send(JSON.stringify(message))
      }
    },

    /** With no app open, the event waits for the next start, as a tapped notice or link does on a phone. */
    fire(event: SocketMessage) {
      if (!shells.size) waiting.push(event)
      for (const shell of shells) shell.send(JSON.stringify(event))
    },
  }
}

export type Sockets = ReturnType<typeof createSockets>

function typeOf(text: string): unknown {
  try {
    return JSON.parse(text)?.type
  } catch {
    return undefined
  }
}
