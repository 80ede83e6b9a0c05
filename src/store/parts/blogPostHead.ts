import { canonicalUrl } from '@/core/navigation/navigation'
import { isWebAddress } from '@/core/requests/addresses'
import { settings } from '@/core/settings'
import { getI18n } from '@/core/sharedInstances'
import { decodeHtmlEntities, stripTags } from '@/core/formats/text'
import type { BlogPost } from '@/types/blogPost'
import type { SchemaRecord } from '@/types/pageHead'

/**
 * Matches a lower-case name in square brackets, such as [gallery_2], but neither [Gallery] nor
 * [gallery id=3]. Without the `g` flag, `replace` would remove just the first match.
 */
const shortcode = /\[[a-z][a-z0-9_]*\]/g

/** The document's head for an article's page, as `pageMeta/setMeta` expects it. */
export function blogPostHead(post: BlogPost) {
  const picture = post.image?.sizes?.full
  return {
    pageTitle: decodeHtmlEntities(post.metaTitle || post.title),
    metaDescription: post.metaDescription || stripTags(post.excerpt).replace(shortcode, ''),
    metaCanonicalUrl: post.metaCanonicalUrl || canonicalUrl(true),
    metaTags: [
      { type: 'pageImage', content: picture?.source_url },
      { type: 'pageImageWidth', content: picture?.width?.toString() },
      { type: 'pageImageHeight', content: picture?.height?.toString() },
      { type: 'pageImageAlt', content: post.image?.alt_text ?? '' },
      { type: 'pageUpdatedTime', content: post.modified },
      { type: 'robots', delete: true },
    ],
    schemaJson: [{ '@context': 'https://schema.org', '@graph': [article(post), breadcrumbs(post)] }],
  }
}

/** Structured data always links to the production website, even on a test system. */
const site = settings.addresses.production.website

function article(post: BlogPost): SchemaRecord {
  const locale = getI18n().locale.value
  return {
    '@type': 'BlogPosting',
    mainEntityOfPage: {
      '@type': 'WebPage',
      '@id': `${site}/${locale}/blog/${post.category.slug}/${post.slug}#article`,
    },
    headline: post.title,
    image: post.image?.sizes?.full?.source_url,
    author: author(post, locale),
    publisher: publisher(),
    datePublished: post.date,
    dateModified: post.modified,
    wordCount: post.wordCount,
    inLanguage: locale,
    articleBody: post.metaDescription,
  }
}

function author({ author }: BlogPost, locale: string): SchemaRecord {
  const profile = author?.pemixSpecialistUrl && `${site}/${locale}/a/${author.pemixSpecialistUrl}`
  return {
    '@type': 'Person',
    name: author?.name,
    url: profile || '',
    '@id': profile ? `${profile}#person` : '',
  }
}

/**
 * This is a function and not a constant, because the slogan must follow the language at the time
 * of the call.
 */
const publisher = (): SchemaRecord => ({
  '@type': ['Organization', 'OnlineBusiness', 'Brand'],
  '@id': `${site}/#organization`,
  name: 'Orvia',
  url: site,
  slogan: `${getI18n().t('pageTitles.index')} Orvia`,
  logo: {
    '@type': 'ImageObject',
    inLanguage: 'ro-RO',
    '@id': `${site}/#main-organization-logo`,
    url: settings.publisherLogo,
  },
  sameAs: Object.values(settings.socialPages).filter(isWebAddress),
  founder: settings.founders.map(founder),
  address: settings.postalAddress,
  email: settings.supportEmail,
})

function founder(entry: string): SchemaRecord {
  const [url, profile] = entry.match(/https?:\S+/g) ?? []
  const name = entry.replace(/\s+https?:.*/, '')
  return { '@type': 'Person', name, url, ...(profile && { '@id': `${url}/#person`, sameAs: profile }) }
}

function breadcrumbs({ category, slug, title }: BlogPost): SchemaRecord {
  const locale = getI18n().locale.value
  const blog = `/${locale}/blog/`
  // The order matters, as the positions 1 to 4 are derived from it. The first step has its name
  // beside `item`, the others inside it.
  const steps = [
    { name: 'Acasa', item: `${site}/${locale}` },
    { item: { '@id': blog, name: 'Blog' } },
    { item: { '@id': `${blog}${category.slug}/`, name: category.name } },
    { item: { '@id': `${blog}${category.slug}/${slug}`, name: title } },
  ]
  return {
    '@type': 'BreadcrumbList',
    itemListElement: steps.map((step, index) => ({ '@type': 'ListItem', position: index + 1, ...step })),
  }
}
