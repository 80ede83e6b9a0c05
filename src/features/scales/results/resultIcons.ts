const pictures = import.meta.glob<string>('./icons/*.scene.svg', { eager: true, import: 'default' })

/** The picture of what a score measures, by the key that the back end gives. */
export const resultIcon = (key = '') => pictures[`./icons/${key}.scene.svg`]
