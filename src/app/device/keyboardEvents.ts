import { eventBus } from '@/core/eventBus'

/** Forwards the phone's keyboard events to the `eventBus`, so that a chat can scroll when the keyboard opens. */
export function installKeyboardEvents(): void {
  for (const name of ['keyboardWillShow', 'keyboardDidShow'] as const) {
    window.addEventListener(name, () => eventBus.emit(name))
  }
}
