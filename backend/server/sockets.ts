/** One open socket, whatever carries it. */
export interface Socket {
  send(text: string): void
}

export interface SocketMessage {
  type: string
  data?: unknown
}

/** What a route does with a socket that it takes. */
export interface SocketListener {
  /** Sockets that hear the same messages share a room, such as "messages of 1001". */
  room: string
  opened?(reply: (message: SocketMessage) => void): void
  received?(message: SocketMessage, reply: (message: SocketMessage) => void): void
}

export function createSockets() {
  const rooms = new Map<Socket, string>()
  const write = (socket: Socket, message: SocketMessage) => socket.send(JSON.stringify(message))

  return {
    /** Whatever carries the socket reports through the result what arrives, and the end. */
    add(socket: Socket, listener: SocketListener) {
      const reply = (message: SocketMessage) => write(socket, message)
      rooms.set(socket, listener.room)
      listener.opened?.(reply)
      return {
        receive(text: string) {
          const message = parse(text)
          if (message) listener.received?.(message, reply)
        },
        remove: () => void rooms.delete(socket),
      }
    },

    /** Tells whether anybody was there to hear it. */
    send(room: string, message: SocketMessage): boolean {
      const present = [...rooms.keys()].filter((socket) => rooms.get(socket) === room)
      for (const socket of present) write(socket, message)
      return present.length > 0
    },
  }
}

export type Sockets = ReturnType<typeof createSockets>

function parse(text: string): SocketMessage | undefined {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
