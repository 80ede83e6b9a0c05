/** Whether an input event comes from a text that the user writes. Typing in a select only searches its options. */
export const isWriting = ({ target }: Event) => target instanceof Element && !target.closest('.q-select')
