import { slugify } from '@/core/formats/text'
import { pictureReply } from '../files/replies'
import { nameOf } from '../people/person'
import { specialistsIn } from '../people/records'
import { textFor } from '../server/localeText'
import { routes } from '../server/routes'
import { products } from './seed'

export const productRoutes = routes()

productRoutes.get('/rest/pemix-products/v1/tag/:tag/page/:page/count/:count', (c) => {
  const found = products.filter(({ tags }) =>
    tags.some(({ en, ro }) => [en, ro].map(slugify).includes(c.req.param('tag'))),
  )
  const count = Number(c.req.param('count'))
  const start = (Number(c.req.param('page')) - 1) * count
  const text = textFor(c)
  return c.json({
    total: found.length,
    products: found.slice(start, start + count).map(({ id, slug, category, title, specialists }) => ({
      ...{ id, slug, title: text(title), category: { slug: category } },
      image: { uploadedSrc: `/pictures/${slug}`, alt: '' },
      specialists: specialistsIn(c)
        .filter((specialist) => specialists.includes(specialist.id))
        .map((specialist) => ({ name: nameOf(specialist), avatarId: String(specialist.id) })),
    })),
  })
})

productRoutes.get('/rest/pemix-products/pictures/:slug', (c) => {
  const product = products.find(({ slug }) => slug === c.req.param('slug'))
  if (!product) return c.notFound()
  const [ground, shape] = product.colours
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 384 240">
    <rect width="384" height="240" fill="${ground}"/><circle cx="192" cy="124" r="74" fill="#fff"/>
    <path d="M172 78h40v28h28v40h-28v28h-40v-28h-28v-40h28z" fill="${shape}"/>
  </svg>`
  return pictureReply(picture)
})
