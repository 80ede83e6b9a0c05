import { draw, element } from './screen'

/** Shows a dialog. `onDismiss` gets the number of the pressed button, counted from 1, or 0 if none was pressed. */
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
  // The Esc key closes this dialog. Without `stopPropagation`, it would also close a dialog of the app behind this one.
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
