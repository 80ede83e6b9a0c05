/**
 * Quasar focuses the whole dialog when it has no field, and a screen reader would then read out everything. So the
 * title gets the focus instead.
 */
export function focusTitle(title?: HTMLElement | null): void {
  if (title?.textContent && document.activeElement?.matches('.q-dialog__inner'))
    title.focus({ preventScroll: true })
}
