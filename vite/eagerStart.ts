import type { Plugin } from 'vite'

/**
 * Browsers compile a function only when it is first called, and the page waits for each. This mark lets them compile a
 * whole file while it loads, beside the page. It is worth it for what the start runs through.
 */
const mark = '//# allFunctionsCalledOnLoad\n'

export function eagerStart(): Plugin {
  return {
    name: 'orvia:eager-start',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const marked = new Set<string>()
        const markWithImports = (fileName: string) => {
          const chunk = bundle[fileName]
          if (chunk?.type !== 'chunk' || marked.has(fileName)) return
          marked.add(fileName)
          chunk.code = mark + chunk.code
          chunk.imports.forEach(markWithImports)
        }
        const entries = Object.values(bundle).filter((file) => file.type === 'chunk' && file.isEntry)
        entries.forEach((entry) => markWithImports(entry.fileName))
      },
    },
  }
}
