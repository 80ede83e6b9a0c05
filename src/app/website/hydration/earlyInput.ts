/** What a visitor does on a drawn page before the app can answer. The page itself takes note of it. */
interface EarlyInput extends EventListenerObject {
  /** The path of the page on which it was done. */
  page: string
  /** What was tapped last. */
  tap?: Element
  /** What was typed, passwords excepted. */
  texts: Map<HTMLInputElement, string>
}

declare global {
  interface Window {
    earlyInput?: EarlyInput
  }
}

/** From here on the app answers taps by itself. Texts are noted until all its parts are there. */
export function replayEarlyInput() {
  const { earlyInput } = window
  const stopNoting = (...types: string[]) =>
    types.forEach((type) => earlyInput && removeEventListener(type, earlyInput, true))
  stopNoting('click')

  /** A part that comes to life empties its fields. On another page they may be other fields. */
  function restoreTexts(): void {
    if (earlyInput?.page !== location.pathname) return
    for (const [field, text] of earlyInput.texts) {
      if (field.value === text) continue
      field.value = text
      field.dispatchEvent(new Event('input', { bubbles: true }))
    }
  }
  // The next key would go into the emptied field, and be noted as its whole text. At "beforeinput" it would be too late:
  // Safari has chosen the key's place by then.
  addEventListener('keydown', restoreTexts, true)

  return {
    restoreTexts,

    /** Once the app can answer everything. */
    finish(): void {
      stopNoting('input', 'submit')
      removeEventListener('keydown', restoreTexts, true)
      delete window.earlyInput
      earlyInput?.tap?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
    },
  }
}
