import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { supportedLocales } from '../src/i18n/locales.ts'
import { deepMerge, type MessageTree } from '../src/i18n/mergeCatalogs.ts'

const textsOf = 'virtual:texts/'
const routeWords = 'virtual:route-words'

/** The folders that only the website's pages read. The phone app is built without them. */
export const websiteCatalogs = ['lp_corporate_clients']

/**
 * Merges each language's catalogs when the app is built, and ships them as one JSON text in a file of its own.
 * The words of the addresses ("urls") also ship apart, in all languages together.
 */
export function localeTexts(catalogs: string, { without }: { without: string[] }): Plugin {
  /** A language's files in ascending order of folder name: the later one wins. */
  const filesOf = (locale: string) =>
    readdirSync(catalogs)
      .filter((folder) => !without.includes(folder))
      .sort()
      .map((folder) => join(catalogs, folder, `${locale}.json`))
      .filter((file) => existsSync(file))

  return {
    name: 'orvia:locale-texts',
    resolveId: (id) => (id.startsWith(textsOf) || id === routeWords ? `\0${id}` : undefined),
    load(id) {
      const treeOf = (locale: string) => {
        const files = filesOf(locale)
        files.forEach((file) => this.addWatchFile(file))
        return deepMerge({}, ...files.map(readCatalog))
      }

      if (id === `\0${routeWords}`)
        return moduleOf(
          Object.fromEntries(supportedLocales.map((code) => [code, { urls: treeOf(code).urls }])),
        )
      if (id.startsWith(`\0${textsOf}`)) return moduleOf(JSON.stringify(treeOf(id.slice(textsOf.length + 1))))
    },
  }
}

const readCatalog = (file: string) => JSON.parse(readFileSync(file, 'utf8')) as MessageTree

const moduleOf = (value: unknown) => `export default ${JSON.stringify(value)}`
