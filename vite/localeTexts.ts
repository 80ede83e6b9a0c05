import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { deepMerge, type MessageTree } from '../src/i18n/mergeCatalogs.ts'

const prefix = 'virtual:texts/'

/** Merges each language's catalogs when the app is built, and ships them as one JSON text in a file of its own. */
export function localeTexts(catalogs: string): Plugin {
  return {
    name: 'orvia:locale-texts',
    resolveId: (id) => (id.startsWith(prefix) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(`\0${prefix}`)) return
      const files = catalogFiles(catalogs, id.slice(prefix.length + 1))
      files.forEach((file) => this.addWatchFile(file))
      return `export default ${JSON.stringify(JSON.stringify(readTree(files)))}`
    },
  }
}

/** A language's files in ascending order of folder name: the later one wins. */
const catalogFiles = (catalogs: string, locale: string) =>
  readdirSync(catalogs)
    .sort()
    .map((folder) => join(catalogs, folder, `${locale}.json`))
    .filter((file) => existsSync(file))

const readCatalog = (file: string) => JSON.parse(readFileSync(file, 'utf8')) as MessageTree

const readTree = (files: string[]) => deepMerge({}, ...files.map(readCatalog))
