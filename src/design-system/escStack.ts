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

function onKeyup({ key, keyCode }: KeyboardEvent): void {
  if (key === 'Escape' || keyCode === 27) handlers.at(-1)?.()
}

export function listenToEsc(): void {
  window.addEventListener('keyup', onKeyup)
}
