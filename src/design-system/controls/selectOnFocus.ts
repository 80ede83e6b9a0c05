/**
 * Selects the text of a Quasar field that has just got the focus, so that typing replaces it. If a tap gives the focus,
 * the text is selected at the end of the tap, because Safari would remove an earlier selection then.
 */
export function selectOnFocus({ target }: Event): void {
  // After a tap beside the text, the event's target is this element instead of the input.
  const control = (target as Element).closest('.q-field__control')!
  const input = control.querySelector<HTMLInputElement | HTMLTextAreaElement>('input, textarea')!
  const { value } = input
  function select() {
    const hasSelection = input.selectionStart !== input.selectionEnd
    if (input.value === value && !hasSelection) input.select()
  }
  // The tap can end beside the field, so the listener is on the window.
  if (control.matches(':active')) addEventListener('click', select, { once: true })
  else select()
}
