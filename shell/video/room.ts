import type { VideoEvents } from '@/plugins/openTokPlugin'

/** What travels between the two windows, by type. */
export interface RoomMessages {
  published: string
  subscribe: string
  offer: RTCSessionDescriptionInit
  answer: RTCSessionDescriptionInit
  candidate: { of: 'publisher' | 'subscriber'; candidate: RTCIceCandidateInit }
  camera: boolean
  signal: [type: string, text: string]
  /** From the server: the other window has gone. */
  left: undefined
  /** From `/_local`: something that only a phone's video service would report. */
  event: { [Name in keyof VideoEvents]: [Name, ...VideoEvents[Name]] }[keyof VideoEvents]
}

export type Send = <Type extends keyof RoomMessages>(type: Type, data: RoomMessages[Type]) => void
export type RoomHandlers = { [Type in keyof RoomMessages]: (data: RoomMessages[Type]) => unknown }

/** The socket over which the two windows find each other. */
export function enterRoom(sessionId: string, token: string, handlers: RoomHandlers, onLost: () => void) {
  const path = `/_local/video/room/${encodeURIComponent(sessionId)}?${new URLSearchParams({ token })}`
  const socket = new WebSocket(location.origin.replace('http', 'ws') + path)
  const isOpen = () => socket.readyState === WebSocket.OPEN

  // One after the other: a candidate is of use only once the offer before it has been taken in.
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

  // What was sent before still goes out.
  return { entered, send, leave: () => socket.close() }
}

export type Room = ReturnType<typeof enterRoom>
