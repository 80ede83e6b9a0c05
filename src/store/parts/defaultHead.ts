/*
 * Builds the meta tags and the links that a page starts with. Both builders keep a reference to
 * the `head` they are given, and contents that are functions read it, or the route, whenever they
 * are called. The other contents, such as the translated banner texts and `robots`, are fixed when
 * `defaultMetaTags` runs and need a new call to change. `named` and `open` shape the tags, and
 * `icon` shapes the links to pictures.
 */
import { getCurrentCompany } from '@/core/partners/currentCompany'
import { config } from '@/core/config'
import { canonicalUrl } from '@/core/navigation/navigation'
import { settings } from '@/core/settings'
import { getI18n } from '@/core/sharedInstances'
import type { HeadLink, MetaTag } from '@/types/pageHead'

/** The part of the router's `currentRoute` that the default meta tags need. */
export interface CurrentRoute {
  readonly value: { name?: string | symbol | null }
}

interface HeldHead {
  pageTitle: string
  metaDescription: string
  metaCanonicalUrl: string
}

/**
 * These are names of routes, not paths, so renaming a route means changing its entry here too.
 * Otherwise its page loses the `noindex`.
 */
const hiddenRoutes = [
  'blogPostCategoryList',
  'blogPostTagList',
  'zurirovov-lp',
  'nutrition-package-lp',
  'black-friday-2023-lp',
  'einvoiceAccountantAuth',
  'zarbo-spring-lp',
  'zarbo-april-2024-lp',
]

/** The content of the `robots` tag, which asks search engines to leave out some pages and all partners' sites. */
function robotsContent(route: CurrentRoute): string | undefined {
  // A route's name may also be a symbol, null or missing, and `String` turns each of these into a
  // text that isn't in the list. This check comes first, so a listed route on a partner's site
  // gets 'noindex' and not 'noindex, nofollow'.
  if (hiddenRoutes.includes(String(route.value.name))) return 'noindex'
  const { code } = getCurrentCompany()
  // With undefined, `defaultMetaTags` leaves the tag out altogether instead of adding an empty
  // one.
  return code && code !== 'pemix' ? 'noindex, nofollow' : undefined
}

/**
 * The name doubles as the tag's `key`. `type` is a second label that several tags may share:
 * 'pageImage' marks og:image, og:image:secure_url and twitter:image, and `blogPostHead` uses the
 * same labels for its own contents.
 */
const named = (name: string, content: MetaTag['content'], type?: string): MetaTag => ({
  key: name,
  name,
  content,
  type,
})
/**
 * Open Graph tags are identified by the attribute `property`, where the tags from `named` have
 * `name`.
 */
const open = (property: string, content: MetaTag['content'], type?: string): MetaTag => ({
  key: property,
  property,
  content,
  type,
})

/**
 * Returns the meta tags that a page has until it sets its own. Some have a function as their content, so that they
 * change when `head` changes.
 */
export function defaultMetaTags(head: HeldHead, route: CurrentRoute): MetaTag[] {
  const { t, locale } = getI18n()
  const logo = `${config.WEBSITE_BASE_PATH}/assets/pemix-logo-new.png`
  const bannerIcon = '/assets/favicon/175x175-filled.jpg'
  const robots = robotsContent(route)

  return [
    named('smartbanner:price', t('public.specialistSearch.free')),
    named('smartbanner:price-suffix-apple', t('generic.onAppStore')),
    named('smartbanner:price-suffix-google', t('generic.onGooglePlay')),
    named('smartbanner:button', t('generic.install')),
    named('smartbanner:title', 'Orvia'),
    named('smartbanner:author', settings.makerName),
    named('smartbanner:icon-apple', bannerIcon),
    named('smartbanner:icon-google', bannerIcon),
    named('smartbanner:button-url-apple', config.MOBILE_APPS_URLS.IOS),
    named('smartbanner:button-url-google', config.MOBILE_APPS_URLS.ANDROID),
    named('smartbanner:enabled-platforms', 'android,ios'),
    named('msapplication-TileImage', '/assets/favicon/ms-icon-144x144.png'),
    named('theme-color', '#ffffff'),
    named('apple-mobile-web-app-status-bar-style', 'default'),
    named('apple-mobile-web-app-title', 'Orvia'),
    named('apple-mobile-web-app-capable', 'yes'),
    named('msapplication-TileColor', '#ffffff'),
    named('msapplication-tap-highlight', 'no'),
    named('HandheldFriendly', 'True'),
    named('author', 'Orvia'),
    named('format-detection', 'telephone=no'),
    named('viewport', defaultViewport),
    ...(robots ? [named('robots', robots)] : []),
    open('og:locale', locale.value),
    open('og:type', () => (route.value.name === 'blogPost' ? 'article' : 'website')),
    open('og:title', () => head.pageTitle),
    open('og:description', () => head.metaDescription),
    open('og:url', () => canonicalUrl()),
    open('og:site_name', 'Orvia'),
    open('og:updated_time', new Date().toUTCString(), 'pageUpdatedTime'),
    open('og:image', logo, 'pageImage'),
    open('og:image:secure_url', logo, 'pageImage'),
    open('og:image:width', '600', 'pageImageWidth'),
    open('og:image:height', '219', 'pageImageHeight'),
    open('og:image:alt', 'Orvia logo', 'pageImageAlt'),
    named('twitter:card', 'summary'),
    named('twitter:description', () => head.metaDescription),
    named('twitter:title', () => head.pageTitle),
    named('twitter:image', logo, 'pageImage'),
  ]
}

/** This sets no maximum scale, so that people with weak eyesight can enlarge the page. */
export const defaultViewport = 'initial-scale=1, width=device-width'

/**
 * With the file 'apple-icon' and the size 57, the address ends in apple-icon-57x57.png, so a new
 * size needs a picture with exactly such a name.
 */
const icon = (rel: string, key: string, file: string, size: number): HeadLink => ({
  key,
  rel,
  href: `/assets/favicon/${file}-${size}x${size}.png`,
  sizes: `${size}x${size}`,
  type: 'image/png',
})

/**
 * Many links share one `rel`, so the keys of the icons carry the size to stay distinct. The
 * canonical link is a function: it gives the page's own address once `head` has one, and until
 * then, while that is an empty string, the address from `canonicalUrl`.
 */
export function defaultLinks(head: HeldHead): HeadLink[] {
  return [
    ...[57, 60, 72, 76, 114, 120, 144, 152, 180].map((size) =>
      icon('apple-touch-icon', `apple-touch-icon-${size}`, 'apple-icon', size),
    ),
    icon('icon', 'icon-192', 'android-icon', 192),
    ...[32, 96, 16].map((size) => icon('icon', `icon-${size}`, 'favicon', size)),
    { key: 'manifest', rel: 'manifest', href: '/assets/manifest.json' },
    { key: 'favicon', rel: 'shortcut icon', href: '/assets/favicon/favicon.ico' },
    { key: 'canonical', rel: 'canonical', href: () => head.metaCanonicalUrl || canonicalUrl(true) },
  ]
}
