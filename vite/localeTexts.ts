import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { supportedLocales, type Locale } from '../src/i18n/locales.ts'
import { deepMerge, type MessageTree } from '../src/i18n/mergeCatalogs.ts'

const name = 'virtual:locale-texts'

/** Merges each locale's catalogs when the app is built, and ships them as one text a locale. */
export function localeTexts(catalogs: string): Plugin {
  return {
    name: 'orvia:locale-texts',
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load(id) {
      if (id !== `\0${name}`) return
      const texts = supportedLocales.map((locale) => {
        const files = catalogFiles(catalogs, locale)
        files.forEach((file) => this.addWatchFile(file))
        return `${locale}: ${JSON.stringify(JSON.stringify(readTree(files)))}`
      })
      return `export default { ${texts.join(',\n')} }`
    },
    handleHotUpdate({ file, server }) {
      if (!file.startsWith(catalogs)) return
      const module = server.moduleGraph.getModuleById(`\0${name}`)
      if (module) server.moduleGraph.invalidateModule(module)
      server.ws.send({ type: 'full-reload' })
    },
  }
}

/** A locale's files in ascending order of folder name: the later one wins. */
const catalogFiles = (catalogs: string, locale: Locale) =>
  readdirSync(catalogs)
    .sort()
    .map((folder) => join(catalogs, folder, `${locale}.json`))
    .filter((file) => existsSync(file))

const readCatalog = (file: string) => JSON.parse(readFileSync(file, 'utf8')) as MessageTree

const readTree = (files: string[]) => deepMerge({}, ...files.map(readCatalog))
