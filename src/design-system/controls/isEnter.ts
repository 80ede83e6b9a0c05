/**
 * Whether the user has pressed Enter. The key code 229 means that Enter only confirms a word in an input method, as in
 * Japanese. `isComposing` can't tell this, because Android's keyboards compose every word until its space.
 */
export const isEnter = ({ key, keyCode }: KeyboardEvent) => key === 'Enter' && keyCode !== 229
