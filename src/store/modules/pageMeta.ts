import { config } from '@/core/config'
import { pageHost } from '@/core/navigation/page'
import { getI18n } from '@/core/sharedInstances'
import type { HeadLink, MetaChange, MetaTag, PageScript, SchemaRecord } from '@/types/pageHead'
import { defaultLinks, defaultMetaTags, defaultViewport, type CurrentRoute } from '../parts/defaultHead'
import { defineModule, fieldGetters, fieldSetters } from '../typedStore'

/** What a page tells of itself through `setMeta`. */
interface PageMeta {
  pageTitle?: string
  metaDescription?: string
  metaCanonicalUrl?: string
  metaTags?: MetaChange[]
  schemaJson?: SchemaRecord | SchemaRecord[]
}

const buildState = () => ({
  pageTitle: '',
  metaDescription: '',
  /** Locale to the page's path in that locale. */
  canonicalData: {} as Record<string, string>,
  /** Empty for the page's own address. */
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

function applyChange(tags: MetaTag[], { type, content = '', delete: remove }: MetaChange): MetaTag[] {
  if (remove) {
    const named = tags.findIndex(({ name }) => name === type)
    return tags.filter((_, index) => index !== named)
  }
  if (!tags.some((tag) => tag.type === type)) return [...tags, { name: type, content }]
  return tags.map((tag) => (tag.type === type ? { ...tag, content } : tag))
}

/** The page's address in each locale. */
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
        /** The record for the head manager. */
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
        updatePageTitle(state, title?: string) {
          state.pageTitle = title ? `${title} - Orvia [PEMIX]` : 'Orvia [PEMIX]'
        },
        updateMetaDescription(state, text?: string) {
          state.metaDescription = text?.slice(0, 200) ?? ''
        },
        /** Takes a full address, or a path of the app's host. */
        updatePageImage(state, address: string) {
          const content = address.includes('http') ? address : `https://${pageHost()}${address}`
          state.pageImage = content
          state.metaTags = applyChange(state.metaTags, { type: 'pageImage', content })
        },
        updatePageUpdatedTime(state, time: string | number | Date) {
          state.pageUpdatedTime = new Date(time).toUTCString()
        },
        updatePageViewport(state, viewport?: string) {
          state.pageViewport = viewport || defaultViewport
        },
        updateMetaCanonicalUrl(state, address?: string) {
          state.metaCanonicalUrl = address ?? ''
        },
        updateMetaTags(state, changes: MetaChange[]) {
          state.metaTags = changes.reduce(applyChange, state.metaTags)
        },
        updatePageScripts(state, scripts: PageScript | PageScript[]) {
          state.pageScripts = state.pageScripts.concat(scripts)
        },
        updateSchemaJson(state, schema?: SchemaRecord | SchemaRecord[]) {
          const others = state.pageScripts.filter(({ key }) => key !== 'schemaJson')
          const children = [schema ?? []]
            .flat()
            // An article's own "</script>" would end the element.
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
      /** Each value goes to its own `update…` mutation, in the record's order. */
      setMeta({ commit }, values: PageMeta): void {
        for (const [key, value] of Object.entries(values)) {
          const mutation = `update${key.charAt(0).toUpperCase()}${key.slice(1)}`
          commit(mutation as 'updatePageTitle', value)
        }
      },

      /** The head of a page of the public website, before the page adds its own. Nothing of the last page's stays. */
      setDefaultMeta({ state, commit }, { currentRoute }: { currentRoute: CurrentRoute }): void {
        const { availableLocales, locale } = getI18n()
        const isHome = currentRoute.value.name === 'index'
        commit(
          'updateCanonicalData',
          Object.fromEntries(isHome ? availableLocales.map((code) => [code, '']) : []),
        )
        commit('updateMetaCanonicalUrl')
        commit('updateMetaDescription')
        commit('updateSchemaJson')
        commit('replaceHead', {
          metaTags: defaultMetaTags(state, currentRoute),
          metaLinks: defaultLinks(state),
          htmlAttrs: { lang: locale.value },
        })
      },
    },
  )
}
