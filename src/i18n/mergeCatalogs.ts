export interface MessageTree {
  [key: string]: string | MessageTree
}

/**
 * Merges catalogs into one tree. If several have a text for the same key, the last one wins. A text also replaces a
 * group of texts, but a group only replaces a text that is empty.
 */
export function deepMerge(target: MessageTree, ...sources: MessageTree[]): MessageTree {
  for (const source of sources) {
    for (const [key, value] of Object.entries(source)) {
      if (typeof value === 'string') {
        target[key] = value
        continue
      }
      const group = target[key] || (target[key] = {})
      if (typeof group !== 'string') deepMerge(group, value)
    }
  }
  return target
}
