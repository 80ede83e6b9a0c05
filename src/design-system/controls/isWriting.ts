/** Whether an input event adds to what is written. In a list's field one only types to find an entry. */
export const isWriting = ({ target }: Event) => target instanceof Element && !target.closest('.q-select')
