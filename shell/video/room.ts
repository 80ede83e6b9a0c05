import type { VideoEvents } from '@/plugins/openTokPlugin'

/** The messages that the two windows of a call send each other, by type. */
export interface RoomMessages {
  published: string
  subscribe: string
  offer: RTCSessionDescriptionInit
  answer: RTCSessionDescriptionInit
  candidate: { of: 'publisher' | 'subscriber'; candidate: RTCIceCandidateInit }
  camera: boolean
  signal: [type: string, text: string]
  /** Sent by the server when the other participant has left the call. */
  left: undefined
  /** A simulated event of the phone's video service, sent from the developer page `/_local`. */
  event: { [Name in keyof VideoEvents]: [Name, ...VideoEvents[Name]] }[keyof VideoEvents]
}

export type Send = <Type extends keyof RoomMessages>(type: Type, data: RoomMessages[Type]) => void
export type RoomHandlers = { [Type in keyof RoomMessages]: (data: RoomMessages[Type]) => unknown }

/** Opens the web socket over which the two windows of a call exchange messages. */
export function enterRoom(sessionId: string, token: string, handlers: RoomHandlers, onLost: () => void) {
  const path = `/_local/video/room/${encodeURIComponent(sessionId)}?${new URLSearchParams({ token })}`
  const socket = new WebSocket(location.origin.replace('http', 'ws') + path)
  const isOpen = () => socket.readyState === WebSocket.OPEN

  // Handles one message after the other. Otherwise WebRTC would reject an ICE candidate that arrives while the offer is
  // still being processed.
  let queue: Promise<unknown> = Promise.resolve()
  socket.onmessage = (frame) => {
    const { type, data }: { type: keyof RoomMessages; data: never } = JSON.parse(frame.data)
    queue = queue.then(() => isOpen() && handlers[type](data)).catch(console.warn)
  }

  const entered = new Promise<void>((resolve, reject) => {
    socket.onclose = () => reject('The session could not be reached.')
    socket.onopen = () => {
      socket.onclose = onLost
      resolve()
    }
  })
  const send: Send = (type, data) => void (isOpen() && socket.send(JSON.stringify({ type, data })))

  // Messages that were sent before `close` are still delivered.
  return { entered, send, leave: () => socket.close() }
}

export type Room = ReturnType<typeof enterRoom>
