/*
 * Keeps the parts of the document's head in the store and joins them into one object with
 * `getParsedMeta`. A page first gets its defaults from `setDefaultMeta` and then sets its own
 * values with `setMeta` or single commits. That order matters, because the defaults replace all
 * meta tags and links and clear the description and the structured data. Several mutations share
 * `metaTags`, which they change through `applyChange`.
 */
import { config } from '@/core/config'
import { pageHost } from '@/core/navigation/page'
import { getI18n } from '@/core/sharedInstances'
import type { HeadLink, MetaChange, MetaTag, PageScript, SchemaRecord } from '@/types/pageHead'
import { defaultLinks, defaultMetaTags, defaultViewport, type CurrentRoute } from '../parts/defaultHead'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

/** What a page can set in the document's head through `setMeta`. */
interface PageMeta {
  pageTitle?: string
  metaDescription?: string
  metaCanonicalUrl?: string
  metaTags?: MetaChange[]
  /**
   * Leaving this out keeps the structured data that is already there, while an explicit
   * `undefined` removes it.
   */
  schemaJson?: SchemaRecord | SchemaRecord[]
}

/**
 * Returns new objects on each call, so two stores never share their lists.
 */
const buildState = () => ({
  pageTitle: '',
  metaDescription: '',
  /** The page's path in each language, by locale. */
  canonicalData: {} as Record<string, string>,
  /** The canonical URL. Empty if it is the page's own URL. */
  metaCanonicalUrl: '',
  metaTags: [] as MetaTag[],
  metaLinks: [] as HeadLink[],
  pageScripts: [] as PageScript[],
  htmlAttrs: {} as Record<string, string>,
  bodyAttrs: {} as Record<string, string>,
  pageImage: undefined as string | undefined,
  pageImageWidth: undefined as string | number | undefined,
  pageImageHeight: undefined as string | number | undefined,
  pageImageAlt: undefined as string | undefined,
  pageUpdatedTime: undefined as string | undefined,
  pageViewport: undefined as string | undefined,
})

/**
 * Removal looks for a tag's `name`, but a change of content looks for its `type`. Removal drops
 * the first match, and without one `findIndex` gives -1, which equals no index, so the tags stay
 * as they are. A change reaches each tag of that type, and a type that no tag has is added as a
 * tag with that name. The given array isn't modified.
 */
function applyChange(tags: MetaTag[], { type, content = '', delete: remove }: MetaChange): MetaTag[] {
  if (remove) {
    const named = tags.findIndex(({ name }) => name === type)
    return tags.filter((_, index) => index !== named)
  }
  if (!tags.some((tag) => tag.type === type)) return [...tags, { name: type, content }]
  return tags.map((tag) => (tag.type === type ? { ...tag, content } : tag))
}

/** Links to the page's address in each language. */
const alternateLinks = (paths: Record<string, string>): HeadLink[] =>
  Object.entries(paths).map(([locale, path]) => ({
    key: `alternate-${locale}`,
    rel: 'alternate',
    hreflang: locale,
    href: `${config.WEBSITE_BASE_PATH}/${locale}${path && !path.startsWith('/') ? '/' : ''}${path}`,
  }))

export function buildPageMeta() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        /** The whole head, as `useHead` expects it. */
        getParsedMeta: (state) => ({
          title: state.pageTitle,
          meta: [...state.metaTags, { name: 'description', content: state.metaDescription }],
          link: [...state.metaLinks, ...alternateLinks(state.canonicalData)],
          htmlAttrs: state.htmlAttrs,
          bodyAttrs: state.bodyAttrs,
          script: state.pageScripts.map(({ children, ...script }) => ({ ...script, innerHTML: children })),
        }),
      },
      mutations: {
        ...fieldSetters('update', state),
        // Comes after the spread setters so that it takes precedence. "Blog" becomes "Blog - Orvia
        // [PEMIX]", and an empty or missing title leaves the app's name alone.
        updatePageTitle(state, title?: string) {
          state.pageTitle = title ? `${title} - Orvia [PEMIX]` : 'Orvia [PEMIX]'
        },
        updateMetaDescription(state, text?: string) {
          state.metaDescription = text?.slice(0, 200) ?? ''
        },
        /** `address` is a full URL, or a path on the app's host. */
        updatePageImage(state, address: string) {
          // A path needs its leading slash, since nothing is put between the host and the path.
          const content = address.includes('http') ? address : `https://${pageHost()}${address}`
          state.pageImage = content
          state.metaTags = applyChange(state.metaTags, { type: 'pageImage', content })
        },
        updatePageUpdatedTime(state, time: string | number | Date) {
          state.pageUpdatedTime = new Date(time).toUTCString()
        },
        updatePageViewport(state, viewport?: string) {
          // An empty string selects the default as well, because of `||`.
          state.pageViewport = viewport || defaultViewport
        },
        updateMetaCanonicalUrl(state, address?: string) {
          state.metaCanonicalUrl = address ?? ''
        },
        updateMetaTags(state, changes: MetaChange[]) {
          // Changes apply in order, so each one works on the tags that the previous one returned.
          state.metaTags = changes.reduce(applyChange, state.metaTags)
        },
        updatePageScripts(state, scripts: PageScript | PageScript[]) {
          // `concat` takes one script or a list, and keeps the scripts that are already there.
          state.pageScripts = state.pageScripts.concat(scripts)
        },
        updateSchemaJson(state, schema?: SchemaRecord | SchemaRecord[]) {
          // The fixed key finds the earlier structured data, so that it is replaced and other
          // scripts remain.
          const others = state.pageScripts.filter(({ key }) => key !== 'schemaJson')
          // Brings the three forms of input to one list: a record becomes a list of one, a list
          // stays flat, and a missing schema becomes an empty list.
          const children = [schema ?? []]
            .flat()
            // A "</script>" in an article's text would end the script element too early.
            .map((record) => JSON.stringify(record).replaceAll('<', '\\u003c'))
            .join(',')
          const script = { children, type: 'application/ld+json', key: 'schemaJson' }
          state.pageScripts = schema ? [...others, script] : others
        },
        replaceHead(state, head: Pick<typeof state, 'metaTags' | 'metaLinks' | 'htmlAttrs'>) {
          Object.assign(state, head)
        },
      },
    },
    {
      /** Commits each value with its own mutation, such as `pageTitle` with `updatePageTitle`. */
      setMeta({ commit }, values: PageMeta): void {
        for (const [key, value] of Object.entries(values)) {
          // Turns "metaTags" into "updateMetaTags". The cast hides the real name and value from
          // the type check, so each field of `PageMeta` needs a mutation named in this way.
          const mutation = `update${key.charAt(0).toUpperCase()}${key.slice(1)}`
          commit(mutation as 'updatePageTitle', value)
        }
      },

      /** Resets the document's head, except the title, when a page of the public website opens. */
      setDefaultMeta({ state, commit }, { currentRoute }: { currentRoute: CurrentRoute }): void {
        const { availableLocales, locale } = getI18n()
        const isHome = currentRoute.value.name === 'index'
        // On the home page each locale gets an empty path, which links to addresses such as "/en".
        // On other pages the links are cleared until the page commits its own paths.
        commit(
          'updateCanonicalData',
          Object.fromEntries(isHome ? availableLocales.map((code) => [code, '']) : []),
        )
        // These three commits have no value, which their mutations take as a request to clear the
        // field.
        commit('updateMetaCanonicalUrl')
        commit('updateMetaDescription')
        commit('updateSchemaJson')
        // The defaults receive the state itself, so a tag can hold a function that reads a later
        // value, as `og:title` does with the title.
        commit('replaceHead', {
          metaTags: defaultMetaTags(state, currentRoute),
          metaLinks: defaultLinks(state),
          htmlAttrs: { lang: locale.value },
        })
      },
    },
  )
}
