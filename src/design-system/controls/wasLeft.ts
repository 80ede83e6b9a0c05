/** Whether a `blur` means that the user has left the field. It also comes when another tab or window is opened. */
export const wasLeft = ({ target }: Event) => target !== document.activeElement
