/** The part of an open web socket that the back end needs. Tests pass a plain object. */
export interface Socket {
  send(text: string): void
  close(code: number): void
}

export interface SocketMessage {
  type: string
  data?: unknown
}

/** How a route handles a web socket that it has accepted. */
export interface SocketListener {
  /** Sockets that get the same messages share a room, such as "messages of 1001". */
  room: string
  /** If set, the room holds only one socket. A new socket closes the old socket with this close code. */
  oustsWith?: number
  opened?(reply: (message: SocketMessage) => void): void
  received?(message: SocketMessage, reply: (message: SocketMessage) => void): void
  /** Called when the socket has closed, whichever side closed it. */
  closed?(): void
}

/** The close code of a connection that broke off without a closing message. */
export const dropped = 1006

export function createSockets() {
  const listeners = new Map<Socket, SocketListener>()
  const inRoom = (room: string) =>
    [...listeners.keys()].filter((socket) => listeners.get(socket)?.room === room)
  const write = (socket: Socket, message: SocketMessage) => socket.send(JSON.stringify(message))

  function remove(socket: Socket) {
    const listener = listeners.get(socket)
    listeners.delete(socket)
    listener?.closed?.()
  }

  function close(room: string, code: number): void {
    for (const socket of inRoom(room)) {
      remove(socket)
      socket.close(code)
    }
  }

  return {
    /** Adds an open socket. Pass its messages to the returned `receive`, and call `remove` when it has closed. */
    add(socket: Socket, listener: SocketListener) {
      const reply = (message: SocketMessage) => write(socket, message)
      if (listener.oustsWith) close(listener.room, listener.oustsWith)
      listeners.set(socket, listener)
      listener.opened?.(reply)
      return {
        receive(text: string) {
          const message = parse(text)
          if (message && listeners.has(socket)) listener.received?.(message, reply)
        },
        remove: () => remove(socket),
      }
    },

    /** Returns whether the room had any socket to send to. */
    send(room: string, message: SocketMessage): boolean {
      const present = inRoom(room)
      for (const socket of present) write(socket, message)
      return present.length > 0
    },

    isOccupied: (room: string) => inRoom(room).length > 0,
    close,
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
