/**
 * Selects the text of a Quasar field that has just got the focus, so that typing replaces it. If a tap gives the focus,
 * the text is selected at the end of the tap, because Safari would remove an earlier selection then.
 */
export function selectOnFocus({ target }: Event): void {
  // After a tap beside the text, the event's target is this element instead of the input.
  const control = (target as Element).closest('.q-field__control')!
  const input = control.querySelector<HTMLInputElement | HTMLTextAreaElement>('input, textarea')!
  const { value } = input
  const select = () => input.value === value && input.select()
  if (control.matches(':active')) input.addEventListener('click', select, { once: true })
  else select()
}
