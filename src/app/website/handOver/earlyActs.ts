/** What a visitor does on a drawn page before the app can answer. The page itself takes note of it. */
interface EarlyActs extends EventListenerObject {
  /** The path of the page on which it was done. */
  page: string
  /** What was tapped last. */
  tap?: Element
  /** What was typed, passwords excepted. */
  texts: Map<HTMLInputElement, string>
}

declare global {
  interface Window {
    earlyActs?: EarlyActs
  }
}

/** From here on the app answers taps by itself. Texts are noted until all its parts are there. */
export function takeOverEarlyActs() {
  const { earlyActs } = window
  const stopNoting = (...types: string[]) =>
    types.forEach((type) => earlyActs && removeEventListener(type, earlyActs, true))
  stopNoting('click')

  /** A part that comes to life empties its fields. On another page they may be other fields. */
  function restoreTexts(): void {
    if (earlyActs?.page !== location.pathname) return
    for (const [field, text] of earlyActs.texts) {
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
      delete window.earlyActs
      earlyActs?.tap?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
    },
  }
}
