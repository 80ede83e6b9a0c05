/*
 * Lists products by tag, with the specialists who belong to them, and draws a picture for each
 * from its two colours.
 */
import { slugify } from '@/core/formats/text'
import { textFor } from '../localeText'
import { routes } from '../routes'
import { products } from '../seed/products'

/** The topics of the help store; so far only those that a match recommends. */
export const productRoutes = routes()

productRoutes.get('/rest/pemix-products/v1/tag/:tag/page/:page/count/:count', (c) => {
  // The tag in the path is a slug, and it may come from either the English or the Romanian name.
  const found = products.filter(({ tags }) =>
    tags.some(({ en, ro }) => [en, ro].map(slugify).includes(c.req.param('tag'))),
  )
  const count = Number(c.req.param('count'))
  // Pages count from 1 here, so page 2 with a count of 10 starts at 10.
  const start = (Number(c.req.param('page')) - 1) * count
  const text = textFor(c)
  // The total is taken before the paging. Specialists are looked up in the state, so an id that is
  // not there simply leaves no entry.
  return c.json({
    total: found.length,
    products: found.slice(start, start + count).map(({ id, slug, category, title, specialists }) => ({
      ...{ id, slug, title: text(title), category: { slug: category } },
      image: { uploadedSrc: `/pictures/${slug}`, alt: '' },
      specialists: c.var.state.specialists
        .filter(({ userID }) => specialists.includes(userID))
        .map(({ userID, fName, lName }) => ({ name: `${fName} ${lName}`, avatarId: String(userID) })),
    })),
  })
})

productRoutes.get('/rest/pemix-products/pictures/:slug', (c) => {
  const product = products.find(({ slug }) => slug === c.req.param('slug'))
  if (!product) return c.notFound()
  const [ground, shape] = product.colours
  // The first colour fills the ground, the second the cross on the white disc.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 384 240">
    <rect width="384" height="240" fill="${ground}"/><circle cx="192" cy="124" r="74" fill="#fff"/>
    <path d="M172 78h40v28h28v40h-28v28h-40v-28h-28v-40h28z" fill="${shape}"/>
  </svg>`
  return c.body(picture, 200, { 'Content-Type': 'image/svg+xml' })
})
