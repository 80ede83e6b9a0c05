import { eventBus } from '@/core/eventBus'

/** Tells the app that the phone's keyboard comes up and takes its room. */
export function installKeyboardEvents(): void {
  for (const name of ['keyboardWillShow', 'keyboardDidShow'] as const) {
    window.addEventListener(name, () => eventBus.emit(name))
  }
}
