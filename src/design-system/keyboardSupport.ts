import { Platform } from 'quasar'

/**
 * Tablets and phones can have a keyboard, too. But Quasar supports Esc in menus and Tab in dialogs only if it takes the
 * device for a computer. `$q.platform.is` becomes a copy, which still says what the device is.
 */
export function supportKeyboards(): void {
  const { is } = Platform
  Platform.is = { ...is }
  is.desktop = true
}

/**
 * In lists, Quasar highlights an option only if `$q.platform.is.desktop` is true. On tablets and phones, it is true from
 * Up, Down or Tab until the next tap. Otherwise, Enter on the screen's own keyboard would choose or remove the option.
 */
export function highlightOptionsForKeys(): void {
  const onKeydown = ({ key }: KeyboardEvent) => {
    if (['ArrowUp', 'ArrowDown', 'Tab'].includes(key)) Platform.is.desktop = true
  }
  const onTap = () => {
    // An option that is highlighted already must go on following the keys and the typed text.
    if (!document.querySelector('.q-manual-focusable--focused')) Platform.is.desktop = !Platform.is.mobile
  }
  document.addEventListener('keydown', onKeydown, true)
  document.addEventListener('pointerdown', onTap, true)
}
