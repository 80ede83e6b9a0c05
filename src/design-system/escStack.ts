type EscHandler = () => void

/** The Esc handlers of the open modals. Only the last one is called. */
const handlers: EscHandler[] = []

export function registerEsc(handler: EscHandler): void {
  handlers.push(handler)
}

/** Removes the given handler, or the last one if none is given. */
export function popEsc(handler: EscHandler | undefined = handlers.at(-1)): void {
  const index = handler ? handlers.lastIndexOf(handler) : -1
  if (index >= 0) handlers.splice(index, 1)
}

let isDown = false
/** False if the page got only the `keyup` of Esc. The key has then closed the browser's own search or menu. */
let wasDown = false

const isEsc = ({ key, keyCode }: KeyboardEvent) => key === 'Escape' || keyCode === 27

/**
 * Called in the capture phase, since an open list stops the `keyup`. Repeated events don't count, because a held key goes
 * on to send them to the page after it has closed the browser's search.
 */
function watchEsc(event: KeyboardEvent): void {
  if (!isEsc(event) || event.repeat) return
  wasDown = isDown
  isDown = event.type === 'keydown'
}

function onKeyup(event: KeyboardEvent): void {
  if (isEsc(event) && wasDown) handlers.at(-1)?.()
}

export function listenToEsc(): void {
  window.addEventListener('keydown', watchEsc, true)
  window.addEventListener('keyup', watchEsc, true)
  window.addEventListener('keyup', onKeyup)
}
