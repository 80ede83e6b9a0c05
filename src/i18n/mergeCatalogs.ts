export interface MessageTree {
  [key: string]: string | MessageTree
}

/**
 * Joins catalogs into one tree; of two texts under one key the later stays.
 * A group never replaces a text that stands, but a text replaces a group.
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
