// Runs in the app's page in place of the hosted player's script. It controls an iframe, and reports its events.
window.LocalPlayer = (frame) => {
  const { origin } = new URL(frame.src)
  const handlers = []
  const known = { position: 0, duration: 0, paused: true }
  /** Counts the jumps to another position. Messages that the iframe sent before the last jump hold an old position. */
  let jumps = 0

  const command = (name, value) => frame.contentWindow?.postMessage({ command: name, value }, origin)

  function receive({ source, origin: sender, data }) {
    if (!frame.isConnected) return window.removeEventListener('message', receive)
    if (source !== frame.contentWindow || sender !== origin) return
    const { event, position, ...state } = data
    Object.assign(known, state, state.jumps === jumps && { position })
    for (const [name, handler] of handlers) if (name === event) handler()
  }
  window.addEventListener('message', receive)
  command('report')

  return {
    play: () => command('play'),
    pause: () => command('pause'),
    get currentTime() {
      return known.position
    },
    set currentTime(seconds) {
      known.position = seconds
      jumps += 1
      command('jump', seconds)
    },
    get duration() {
      return known.duration
    },
    get paused() {
      return known.paused
    },
    addEventListener: (name, handler) => void handlers.push([name, handler]),
  }
}
