import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import { supportedLocales } from '../src/i18n/locales.ts'
import { deepMerge, type MessageTree } from '../src/i18n/mergeCatalogs.ts'

const textsOf = 'virtual:texts/'
const routeWords = 'virtual:route-words'
const loginTexts = 'virtual:login-texts'

/** The folders `corporate_…` and `lp_…` that the phone app uses. */
const phoneCatalogs = [
  'corporate_dashboard',
  'corporate_dasolin',
  'corporate_dasolinCompany',
  'lp_helpline',
  'lp_psychotherapy_subscriptions',
  'lp_vouchers',
]

/** Whether only the website uses a folder of translations. The phone app is built without these folders. */
export const isWebsiteCatalog = (folder: string) =>
  /^(corporate|lp)_/.test(folder) && !phoneCatalogs.includes(folder)

/** The phone app only uses these texts of the groups `corporate` and `dasolin`, so its build leaves out the rest. */
export const phoneTexts = {
  corporate: ['askForMeeting', 'partnersSubscription'],
  dasolin: ['signup', 'book'],
}

/** Folders of translations that the login page uses. Their English texts load first, so that the page shows sooner. */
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
  /** Tells whether to leave out a folder of translations. */
  without: (folder: string) => boolean
  /** Keeps only some texts of a group. Example: `{ dasolin: ['book'] }` leaves out all other texts of `dasolin`. */
  only: Record<string, string[]>
  /** Folders with the texts that the login page needs. Without this list, it gets the texts of all folders. */
  forLogin?: string[]
}

/** Vite plugin that merges all translations of a language into one module, such as `virtual:texts/de`. */
export function localeTexts(catalogs: string, { without, only, forLogin }: Selection): Plugin {
  /** A language's files, sorted by folder name. When two of them have the same key, the later file wins. */
  const filesOf = (locale: string, folders = readdirSync(catalogs)) =>
    folders
      .filter((folder) => !without(folder))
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
