/**
 * What a visitor taps and types before the page is hydrated. A script in the page records it (`server/template.ts`).
 */
interface EarlyInput extends EventListenerObject {
  /** The path of the page that the visitor opened. */
  page: string
  /** The element that was tapped last. Undefined if it was a link, a summary or a notice, which work without the app. */
  tap?: Element
  /** The text of each field in which the visitor typed. Passwords aren't recorded. */
  texts: Map<HTMLInputElement, string>
}

declare global {
  interface Window {
    earlyInput?: EarlyInput
  }
}

/**
 * Repeats what the visitor typed and tapped before the page was hydrated. Call this when the app is mounted, and the
 * returned `finish` when all components are hydrated.
 */
export function replayEarlyInput() {
  const { earlyInput } = window

  /**
   * Puts the typed texts back, since hydration empties the fields. After a change of the page nothing is restored,
   * because Vue may have reused the elements for other fields.
   */
  function restoreTexts(): void {
    if (earlyInput?.page !== location.pathname) return
    for (const [field, text] of earlyInput.texts) {
      if (field.value === text) continue
      field.value = text
      field.dispatchEvent(new Event('input', { bubbles: true }))
    }
  }
  // Hydration may have just emptied the field, so the typed text is put back before each new letter. With "beforeinput"
  // instead of "keydown", Safari would insert the letter in the wrong place.
  addEventListener('keydown', restoreTexts, true)

  return {
    restoreTexts,

    /** Repeats the last tap from before hydration, now that every component can react to it. */
    finish(): void {
      for (const type of ['click', 'input', 'submit'])
        if (earlyInput) removeEventListener(type, earlyInput, true)
      removeEventListener('keydown', restoreTexts, true)
      delete window.earlyInput
      earlyInput?.tap?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }))
    },
  }
}
