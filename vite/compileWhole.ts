import type { Plugin } from 'vite'

/**
 * Browsers compile a function when it is first called, and the page waits for each. This mark has them compile a whole
 * file while it loads, beside the page. That is worth it for the file that the start runs through.
 */
export function compileWhole(chunkName: string): Plugin {
  return {
    name: 'orvia:compile-whole',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk' && file.name === chunkName)
            file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
        }
      },
    },
  }
}
