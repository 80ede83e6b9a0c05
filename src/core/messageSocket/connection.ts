import { config } from '../config'
import { eventBus } from '../eventBus'
import { sessionToken } from '../personalData'

declare global {
  interface Window {
    /** Whether the phone app is in the background: true between Cordova's events `pause` and `resume`. */
    deviceInBackground?: boolean
  }
}

/** Every WebSocket frame holds one such message as JSON, in both directions. */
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
 * Keeps one WebSocket open. It sends pings, and a watchdog calls `reopen` when the connection is lost or the server no
 * longer answers. While the app is in the background, the connection isn't reopened.
 */
export function createConnection(receive: (message: SocketMessage) => void, reopen: () => void) {
  let socket: WebSocket | undefined
  let watchdog: ReturnType<typeof setTimeout> | undefined
  let lastPong = 0
  let hasWorked = false

  const isOpen = () => socket?.readyState === WebSocket.OPEN
  const isLive = () => isOpen() || socket?.readyState === WebSocket.CONNECTING

  function open(isReconnection: boolean): void {
    if (isLive()) return
    const current = new WebSocket(address())
    let nextPing: ReturnType<typeof setTimeout> | undefined
    socket = current
    lastPong = Date.now()

    current.onopen = () => {
      console.log('message web socket opened ! Play!')
      ping(current)
      if (isReconnection) eventBus.emit('messageWebsocketReconnected')
    }
    // The event itself isn't logged, because it contains the URL with the session token.
    current.onerror = () => console.error('Web socket error')
    current.onclose = () => eventBus.emit('messageWebsocketClosed')
    current.onmessage = ({ data }) => {
      const message = parse(data)
      if (!message) return
      if (message.type === 'pong') {
        // Some gateways accept every connection, and then close it. So only an answer shows that the connection works.
        hasWorked = true
        lastPong = Date.now()
        clearTimeout(nextPing)
        nextPing = setTimeout(() => ping(current), PING_PAUSE)
      }
      receive(message)
    }

    window.addEventListener('pageshow', renewAfterBack)
    clearTimeout(watchdog)
    watchdog = setTimeout(() => {
      watchdog = setInterval(watch, WATCH_PERIOD)
    }, WATCH_START)
  }

  function watch(): void {
    if (isLive() && Date.now() - lastPong > SILENCE_LIMIT) {
      drop()
      eventBus.emit('messageWebsocketClosed')
    }
    if (isLive()) return
    if (window.deviceInBackground) return console.log('No need to reopen $wsObj, device is in background')
    console.log('reopening $wsObj!')
    reopen()
  }

  /** Closes the connection without waiting for `onclose`. A server that no longer answers wouldn't confirm it. */
  function drop(): void {
    if (!socket) return
    socket.onclose = null
    socket.close(3002, 'No comunication with the server!')
    socket = undefined
  }

  /**
   * Replaces the connection if the Back button has restored the page from the browser's cache. The browser has closed
   * the connection, although it may still seem to be open.
   */
  function renewAfterBack({ persisted }: PageTransitionEvent): void {
    if (!persisted || !sessionToken()) return
    drop()
    reopen()
  }

  /** Sends a text at once. If the socket is closed, it tries once more after five seconds. */
  function send(text: string): void {
    if (isOpen()) return socket?.send(text)
    console.log('waiting 5 more seconds for ws to open')
    setTimeout(() => {
      console.log('trying to resend message')
      if (isOpen()) socket?.send(text)
    }, RESEND_PAUSE)
  }

  return { open, send, isLost: () => hasWorked && !isOpen() }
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
