/** Where no field takes an opened dialog's focus, the kit gives it to the whole, and all of it would be read out. */
export function hearTitle(title?: HTMLElement | null): void {
  if (title?.textContent && document.activeElement?.matches('.q-dialog__inner'))
    title.focus({ preventScroll: true })
}
