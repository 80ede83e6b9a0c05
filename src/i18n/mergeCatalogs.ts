export interface MessageTree {
  [key: string]: string | MessageTree
}

/** Merges the texts of `sources` into `target`. If several sources have a text for the same key, the last one wins. */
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
