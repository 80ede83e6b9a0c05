import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { supportedLocales } from '../src/i18n/locales.ts'
import { deepMerge, type MessageTree } from '../src/i18n/mergeCatalogs.ts'

const textsOf = 'virtual:texts/'
const routeWords = 'virtual:route-words'
const loginTexts = 'virtual:login-texts'

/** The folders that only the website's pages read. The phone app is built without them. */
export const websiteCatalogs = [
  'corporate_blackfriday',
  'corporate_brasenta',
  'corporate_corvane',
  'corporate_dasolinBg',
  'corporate_medarova',
  'corporate_ostrevo',
  'corporate_pelka',
  'corporate_salvenor',
  'corporate_veradom',
  'lp_corporate_clients',
  'lp_for_clinics',
  'lp_for_doctors',
  'lp_organizational_wellbeing',
  'lp_services',
  'lp_trends_report',
  'lp_veltora',
  'lp_violenta',
]

/** Of these groups the phone app reads only the named texts; the partners' own sites read them all. */
export const phoneTexts = {
  corporate: ['askForMeeting', 'partnersSubscription'],
  dasolin: ['signup', 'book'],
}

/** The folders that the login form and the frame around it read. It doesn't wait for the other English texts. */
export const loginCatalogs = [
  'app',
  'customer_dashboard',
  'general',
  'referral_widget',
  'seo_meta',
  'seo_page_url',
  'signup',
]

interface Selection {
  /** Folders. */
  without: string[]
  /** What is left of some groups of texts. */
  only: Record<string, string[]>
  /** Folders, by default all. */
  forLogin?: string[]
}

/**
 * Merges each language's catalogs when the app is built, and ships them as one JSON text in a file of its own.
 * The words of the addresses ("urls") also ship apart, in all languages together.
 */
export function localeTexts(catalogs: string, { without, only, forLogin }: Selection): Plugin {
  /** A language's files in ascending order of folder name: the later one wins. */
  const filesOf = (locale: string, folders = readdirSync(catalogs)) =>
    folders
      .filter((folder) => !without.includes(folder))
      .sort()
      .map((folder) => join(catalogs, folder, `${locale}.json`))
      .filter((file) => existsSync(file))

  return {
    name: 'orvia:locale-texts',
    resolveId: (id) =>
      id.startsWith(textsOf) || [routeWords, loginTexts].includes(id) ? `\0${id}` : undefined,
    load(id) {
      const treeOf = (locale: string, folders?: string[]) => {
        const files = filesOf(locale, folders)
        files.forEach((file) => this.addWatchFile(file))
        const tree = deepMerge({}, ...files.map(readCatalog))
        for (const [group, wanted] of Object.entries(only)) {
          const texts = tree[group]
          if (texts)
            tree[group] = Object.fromEntries(Object.entries(texts).filter(([key]) => wanted.includes(key)))
        }
        return tree
      }

      if (id === `\0${routeWords}`)
        return moduleOf(
          Object.fromEntries(supportedLocales.map((code) => [code, { urls: treeOf(code).urls }])),
        )
      if (id === `\0${loginTexts}`) return moduleOf(JSON.stringify(treeOf('en', forLogin)))
      if (id.startsWith(`\0${textsOf}`)) return moduleOf(JSON.stringify(treeOf(id.slice(textsOf.length + 1))))
    },
  }
}

const readCatalog = (file: string) => JSON.parse(readFileSync(file, 'utf8')) as MessageTree

const moduleOf = (value: unknown) => `export default ${JSON.stringify(value)}`
