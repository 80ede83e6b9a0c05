type TextControl = HTMLInputElement | HTMLTextAreaElement

/** Selects the whole text. If the user has selected a part of it, that selection stays. */
export function selectText(input: TextControl): void {
  if (input.selectionStart === input.selectionEnd) input.select()
}

/**
 * Selects the text of a Quasar field that has just got the focus, so that typing replaces it. If a tap gives the focus,
 * the text is selected at the end of the tap, because Safari would remove an earlier selection then.
 */
export function selectOnFocus({ target }: Event): void {
  // After a tap beside the text, the event's target is this element instead of the input.
  const control = (target as Element).closest('.q-field__control')!
  const input = control.querySelector<TextControl>('input, textarea')!
  const { value } = input
  const select = () => {
    // A right click ends without `click`, so the next one may come from another field, which must keep the focus.
    if (control.contains(document.activeElement) && input.value === value) selectText(input)
  }
  // The tap can end beside the field, so the listener is on the window.
  if (control.matches(':active')) addEventListener('click', select, { once: true })
  else select()
}
