import { config } from '../config'
import { eventBus } from '../eventBus'
import { sessionToken } from '../personalData'

declare global {
  interface Window {
    /** True between the shell's `pause` and `resume`. */
    deviceInBackground?: boolean
  }
}

/** One JSON text a frame, both ways. */
export interface SocketMessage<Data = unknown> {
  type: string
  data?: Data
}

const PING_PAUSE = 15_000
const SILENCE_LIMIT = 30_000
const WATCH_START = 30_000
const WATCH_PERIOD = 8_000
const RESEND_PAUSE = 5_000

const address = () => {
  const token = encodeURIComponent(sessionToken() ?? '')
  return `${config.WSOCK_SCHEME}${config.WSOCK_PATH}/pemixMsgWebSocket?explicitAuth=${token}`
}

/**
 * One live socket that keeps itself alive: it pings, and a watchdog replaces it when it is lost or silent.
 * While the app is in the background a lost socket stays lost.
 */
export function createConnection(receive: (message: SocketMessage) => void, reopen: () => void) {
  let socket: WebSocket | undefined
  let watchdog: ReturnType<typeof setTimeout> | undefined
  let lastPong = 0
  let hasStood = false

  const isOpen = () => socket?.readyState === WebSocket.OPEN
  const isLive = () => isOpen() || socket?.readyState === WebSocket.CONNECTING

  function open(isReconnection: boolean): void {
    if (isLive()) return
    const current = new WebSocket(address())
    socket = current
    lastPong = Date.now()

    current.onopen = () => {
      console.log('message web socket opened ! Play!')
      hasStood = true
      ping(current)
      if (isReconnection) eventBus.emit('messageWebsocketReconnected')
    }
    // The event names the address, and with it the token.
    current.onerror = () => console.error('Web socket error')
    current.onclose = () => eventBus.emit('messageWebsocketClosed')
    current.onmessage = ({ data }) => {
      const message = parse(data)
      if (!message) return
      if (message.type === 'pong') {
        lastPong = Date.now()
        setTimeout(() => ping(current), PING_PAUSE)
      }
      receive(message)
    }

    clearTimeout(watchdog)
    watchdog = setTimeout(() => {
      watchdog = setInterval(watch, WATCH_PERIOD)
    }, WATCH_START)
  }

  function watch(): void {
    if (isLive() && Date.now() - lastPong > SILENCE_LIMIT) drop()
    if (isLive()) return
    if (window.deviceInBackground) return console.log('No need to reopen $wsObj, device is in background')
    console.log('reopening $wsObj!')
    reopen()
  }

  /** A silent server would never confirm the end, so it isn't waited for. */
  function drop(): void {
    if (!socket) return
    socket.onclose = null
    socket.close(3002, 'No comunication with the server!')
    socket = undefined
    eventBus.emit('messageWebsocketClosed')
  }

  /** Sends now or, when the socket is closed, once more after five seconds. */
  function send(text: string): void {
    if (isOpen()) return socket?.send(text)
    console.log('waiting 5 more seconds for ws to open')
    setTimeout(() => {
      console.log('trying to resend message')
      if (isOpen()) socket?.send(text)
    }, RESEND_PAUSE)
  }

  return { open, send, isLost: () => hasStood && !isOpen() }
}

function ping(socket: WebSocket): void {
  if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify({ type: 'ping', data: null }))
}

function parse(frame: unknown): SocketMessage | undefined {
  try {
    return JSON.parse(String(frame))
  } catch {
    return undefined
  }
}
