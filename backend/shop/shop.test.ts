/*
 * Checks that the help store's data fits what relies on it: the website's menu, the addresses in
 * other languages and the drawn symbols. Requests go straight to the back end's fetch, so no
 * server has to run.
 */
import { expect, it } from 'vitest'
import { services } from '@/app/menus/websiteLinks'
import { getI18n } from '@/core/sharedInstances'
import { useTexts } from '../../tests/support/core'
import { createBackend } from '../index'
import { allCategories } from './partnerStores'
import { draw } from './pictures'
import { products } from './products'

const backend = createBackend()
const ask = async (path: string) => {
  // The menu is read in Romanian below, so the replies must hold Romanian slugs too.
  const headers = { 'Accept-Language': 'ro' }
  return (await backend.fetch(new Request(`http://localhost${path}`, { headers }))).json()
}

it('has every category and product that the website’s menu links to', async () => {
  const { categories } = await ask('/rest/pemix-products/v1/categories/company/Pemix')
  const known = categories.map(({ slug }: { slug: string }) => slug)
  useTexts({}, 'ro')
  // Menu entries that lead outside the help store are dropped here.
  const links = services(getI18n()).flatMap(({ path }) => path?.split('/help-store/')[1] ?? [])
  // Without this, the loop would pass even if no link were found.
  expect(links.length).toBeGreaterThan(5)

  for (const [category, product] of links.map((link) => link.split('/'))) {
    expect(known).toContain(category)
    if (product)
      expect(await ask(`/rest/v2/public/products/category/${category}/${product}`)).toMatchObject({
        slug: product,
        category: { slug: category },
      })
  }
})

it('has an address for a category in languages without texts of their own', async () => {
  const slugs = await ask('/rest/pemix-products/v1/category/canonical/psihologie')
  expect(slugs).toMatchObject({ en: 'mental-health', ro: 'psihologie', de: 'mental-health' })
})

it('has a picture for every category and product', async () => {
  for (const category of allCategories) {
    const held = products.filter((product) => product.category === category.slug.en)
    // Each symbol is drawn in its own category's scene, so one that the drawing lacks fails here.
    for (const about of [category.drawing.about, ...held.map((product) => product.about)])
      expect(draw({ ...category.drawing, about }, 1)).toContain(`id="${about}"`)
  }
})
