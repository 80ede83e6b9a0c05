import { draw, element } from './screen'

/** Buttons count from 1; 0 is a dialog that was left without pressing one. */
function ask(message: string, buttons: string[], title: string, onDismiss?: (button: number) => void) {
  const dialog = draw(
    element(
      'dialog',
      {},
      element('h2', {}, title),
      element('p', {}, message),
      element(
        'footer',
        {},
        ...buttons.map((label, place) =>
          element('button', { onclick: () => dialog.close(String(place + 1)) }, label),
        ),
      ),
    ),
  )
  // The Esc that closes it is not for the page's own dialog below.
  dialog.oncancel = () =>
    window.addEventListener('keyup', (event) => event.stopPropagation(), { capture: true, once: true })
  dialog.onclose = () => {
    dialog.remove()
    onDismiss?.(Number(dialog.returnValue))
  }
  dialog.showModal()
}

export const dialogs: NonNullable<Navigator['notification']> = {
  alert: (message, onDismiss, title = 'Alert', button = 'OK') =>
    ask(message, [button], title, () => onDismiss?.()),
  confirm: (message, onDismiss, title = 'Confirm', buttons = ['OK', 'Cancel']) =>
    ask(message, buttons, title, onDismiss),
}
