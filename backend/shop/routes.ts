/*
 * Answers the help store's requests for categories, products and pictures from the fixed lists. A
 * request's slug is matched in both languages, while the reply is written in the caller's
 * language. Product lists share pageOf, which filters, translates, sorts and cuts out one page.
 * categoryReply and productReply give the data the shape that the app expects.
 */
import { slugify } from '@/core/formats/text'
import { supportedLocales } from '@/i18n/locales'
import type { HelpStoreCategory, HelpStoreProduct } from '@/types/product'
import { pictureReply } from '../files/replies'
import { nameOf } from '../people/person'
import { specialistsIn } from '../people/records'
import { ratingOf, reviewsOf } from '../people/seed/reviews'
import { textFor, type LocaleText } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import type { Category } from './categories'
import { allCategories, categoriesOf, isInStoreOf, silentPartner } from './partnerStores'
import { draw } from './pictures'
import { products, type Product } from './products'

export const productRoutes = routes()

const base = '/rest/pemix-products/v1'
const paged = 'page/:page/count/:count'
const ordered = `${paged}/orderBy/:orderBy/:order`

/** Categories and products have only English and Romanian texts, so the other languages have the English address. */
const inAllLanguages = ({ en, ro }: LocaleText) => ({
  ...Object.fromEntries(supportedLocales.map((locale) => [locale, en])),
  ro,
})

/**
 * Accepts the slug of either language, whatever language the caller uses, so an address still
 * works after a change of language.
 */
const isCalled = (slug: string, slugs: LocaleText) => Object.values(slugs).includes(slug)
const categoryCalled = (slug: string) => allCategories.find((one) => isCalled(slug, one.slug))

function categoryReply(c: Call, { code, slug, title, text, isHidden }: Category): HelpStoreCategory {
  const words = text && textFor(c)(text)
  return {
    code,
    slug: textFor(c)(slug),
    title: textFor(c)(title),
    visibleHelpstore: !isHidden,
    content: words && `<p>${words}</p>`,
    metaDescription: words,
    image: { uploadedSrc: `/pictures/${slug.en}/0`, alt: '' },
  }
}

function productReply(c: Call, product: Product): HelpStoreProduct & { title: string } {
  const { id, uuid, slugs, category, title, specialists, isUnlinked } = product
  // The "!" holds only while each key of the product rows is a category's English slug. With any
  // other key this line would throw.
  const { slug } = categoryCalled(category)!
  const words = textFor(c)({
    en: 'In a first meeting you say what is on your mind, at your own pace. Together you then decide what the next step could be.',
    ro: 'La prima întâlnire spuneți ce vă preocupă, în ritmul dvs. Apoi hotărâți împreună care ar putea fi pasul următor.',
  })
  // Specialists appear in the order of specialistsIn, not of the product's row, and ids not found
  // there are left out.
  return {
    id,
    slug: textFor(c)(slugs),
    title: textFor(c)(title),
    category: { slug: textFor(c)(slug) },
    content: `<p><b>${textFor(c)(title)}.</b> ${words}</p>`,
    metaDescription: words,
    parentUuid: isUnlinked ? undefined : uuid,
    image: { uploadedSrc: `/pictures/${category}/${id}`, alt: '' },
    canonical: inAllLanguages({ en: `${slug.en}/${slugs.en}`, ro: `${slug.ro}/${slugs.ro}` }),
    specialists: specialistsIn(c)
      .filter((specialist) => specialists.includes(specialist.id))
      .map((specialist) => ({
        name: nameOf(specialist),
        avatarId: specialist.photo && String(specialist.id),
        specialty: specialist.practice.profession,
        rating: ratingOf(specialist),
        ratingCount: reviewsOf(specialist).length,
      })),
  }
}

/**
 * The total counts all matches before the page is cut, so a page past the end has no products but
 * still the full total.
 */
function pageOf(c: Call, isWanted: (product: Product) => unknown) {
  const { page, count, orderBy, order } = c.req.param() as Record<string, string>
  // Translation comes before sorting, because titles must be ordered as the caller reads them. The
  // filter makes a new array, so sorting and reversing leave the shared list as it is.
  const found = products.filter(isWanted).map((product) => productReply(c, product))
  if (orderBy === 'title') found.sort((one, other) => one.title.localeCompare(other.title))
  // Also applies when orderBy is not "title": the products then run from the highest id to the
  // lowest.
  if (order === 'desc') found.reverse()
  // Pages count from 1: page 2 with a count of 3 starts at index 3 and holds the fourth to sixth
  // product.
  const start = (Number(page) - 1) * Number(count)
  return Response.json({ total: found.length, products: found.slice(start, start + Number(count)) })
}

// Must be registered before the general lists. Hono tries handlers in the order of registration,
// so those would otherwise answer for this partner first.
productRoutes.on('GET', [`${base}/categories/company/${silentPartner}`, `${base}/${silentPartner}/*`], (c) =>
  c.json({ errorMessage: 'This partner’s lists always fail' }, 500),
)

productRoutes.get(`${base}/categories/company/:company`, (c) => {
  const categories = categoriesOf(c.req.param('company')).map((one) => categoryReply(c, one))
  return c.json({ total: categories.length, categories })
})

productRoutes.get(`${base}/category/canonical/:slug`, (c) => {
  const category = categoryCalled(c.req.param('slug'))
  return c.json(category ? inAllLanguages(category.slug) : {})
})

// An unknown slug gives undefined, which equals no product's category, so the list is empty.
productRoutes.get(`${base}/category/slug/:slug/products/${ordered}`, (c) =>
  pageOf(c, ({ category }) => category === categoryCalled(c.req.param('slug'))?.slug.en),
)

productRoutes.get(`${base}/tag/:tag/${paged}`, (c) =>
  pageOf(c, ({ tag }) => tag && [tag.en, tag.ro].map(slugify).includes(c.req.param('tag'))),
)

productRoutes.on('GET', [`${base}/:code/${ordered}`, `${base}/clinic/:code/${ordered}`], (c) =>
  pageOf(c, ({ category }) => isInStoreOf(c.req.param('code'), category)),
)

// Replies in the order of the product list, not of the ids sent, and skips unknown ids.
productRoutes.post(`${base}/products/filtered`, async (c) => {
  const ids: number[] = await c.req.json()
  return c.json(products.filter(({ id }) => ids.includes(id)).map((product) => productReply(c, product)))
})

productRoutes.get('/rest/v2/public/products/category/:category/:slug', (c) => {
  const asked = c.req.param()
  const category = categoryCalled(asked.category)?.slug.en
  const product = products.find((one) => one.category === category && isCalled(asked.slug, one.slugs))
  return c.json(product ? productReply(c, product) : '')
})

productRoutes.get('/rest/v2/public/products/product/:uuid/summary', (c) => {
  const product = products.find(({ uuid }) => uuid === c.req.param('uuid'))
  return c.json({ title: product && textFor(c)(product.title) })
})

productRoutes.get('/rest/pemix-products/pictures/:category/:variant{[0-9]+}', (c) => {
  const category = categoryCalled(c.req.param('category'))
  if (!category) return c.notFound()
  const variant = Number(c.req.param('variant'))
  // Ids start at 1, so variant 0 finds no product and the category keeps its own symbol. For
  // "mental-health" and 15, the scene stays "talk", the symbol becomes "rain", and the number is 0
  // + 15.
  const product = products.find(({ id }) => id === variant)
  const number = allCategories.indexOf(category) + variant
  return pictureReply(draw({ ...category.drawing, ...(product && { about: product.about }) }, number))
})
