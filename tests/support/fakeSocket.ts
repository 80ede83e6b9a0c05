/**
 * Replaces the browser's `WebSocket` through `vi.stubGlobal`. Tests play the server by calling `open`, `receive` and
 * `lose`.
 */
export class FakeSocket extends EventTarget {
  static opened: FakeSocket[] = []
  static readonly CONNECTING = 0
  static readonly OPEN = 1
  readyState = FakeSocket.CONNECTING
  messages: { type: string; data?: unknown }[] = []
  closedWith?: number
  onopen?: () => void
  onerror?: ((event: object) => void) | null
  onclose?: ((event?: { code: number }) => void) | null
  onmessage?: (frame: { data: string }) => void

  constructor(readonly address: string) {
    super()
    FakeSocket.opened.push(this)
  }
  /** The types of the messages that the app has sent. */
  get sent() {
    return this.messages.map(({ type }) => type)
  }
  send(text: string) {
    this.messages.push(JSON.parse(text))
  }
  close(code: number) {
    this.readyState = 2
    this.closedWith = code
  }
  open() {
    this.readyState = FakeSocket.OPEN
    this.onopen?.()
  }
  receive(type: string, data?: unknown, more = {}) {
    this.onmessage?.({ data: JSON.stringify({ type, data, ...more }) })
  }
  lose(code: number) {
    this.readyState = 3
    this.onclose?.({ code })
  }
}
