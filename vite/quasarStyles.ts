import { existsSync, readFileSync } from 'node:fs'
import { basename } from 'node:path'
import type { Plugin } from 'vite'

/** Fails the build if the stylesheet `sheet` lacks the styles of a Quasar component that the app uses. */
export function quasarStyles(sheet: string): Plugin {
  return {
    name: 'orvia:quasar-styles',
    apply: 'build',
    generateBundle(_, bundle) {
      const known = readFileSync(sheet, 'utf8')
      const bare = Object.values(bundle)
        .flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []))
        .filter((id) => id.includes('/quasar/src/'))
        .map((id) => id.replace(/\.js$/, '.sass'))
        .filter((styles) => existsSync(styles) && !known.includes(`/${basename(styles)}`))
      if (bare.length) this.error(`${basename(sheet)} lacks the styles of:\n${bare.join('\n')}`)
    },
  }
}
