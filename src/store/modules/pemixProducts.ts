/*
 * Loads the help store's products and categories and stores them with complete picture addresses.
 * Most actions build a path, pass the request to `fillLatest` with the name of a mutation, and
 * convert the reply into what that mutation takes; a few only return the reply to their caller.
 * Where `optional` wraps the loading alone, the converter also runs after a failure, with no
 * reply, and supplies an empty value. Paths and logos depend on the partner company, which
 * `companyOf` looks up.
 */
import { apiPath } from '@/core/requests/apiPath'
import { getCompanyByCode, getCurrentCompany } from '@/core/partners/currentCompany'
import { getStore } from '@/core/sharedInstances'
import type { PartnerCompany } from '@/types/partnerCompany'
import type { HelpStoreCategory, HelpStoreProduct, ProductList } from '@/types/product'
import { inOrderOf } from '../parts/fixedOrder'
import { withImageAddress } from '../parts/productImages'
import { get, optional, post } from '@/core/requests/services'
import { defineModule, fieldGetters } from '../typedStore'

interface SortOrder {
  orderBy: string
  order: 'asc' | 'desc'
}

interface PageQuestion {
  /** Counts from 1. */
  page: number
  count: number
  /**
   * The default differs by request: `productsPath` sorts by id, newest number first, and
   * `getProductsForCategoryHttp` sorts by title from A to Z.
   */
  sortOrder?: SortOrder
}

interface ProductsQuestion extends PageQuestion {
  /** The code of a partner company. By default, this is the company whose site is open. */
  companyCode?: string
  /** Loads all products of a clinic or a company, for its administrators. */
  admin?: boolean
  /**
   * This and `company` are read only together with `admin`. If both are set, the clinic wins.
   */
  clinic?: string
  company?: string
}

interface CategoriesQuestion {
  admin?: boolean
  /** The code of a clinic or of a company. Only one of these two fields is set. */
  clinic?: string
  company?: string
}

interface ProductQuestion {
  categorySlug: string
  slug: string
  companyCode?: string
}

interface TagQuestion {
  tagSlug: string
  page: number
  count: number
  /**
   * Sent as the `Accept-language` header. Without it, the request has no such header of its own.
   */
  language?: string
}

interface ProductsReply {
  products: HelpStoreProduct[]
  total: number
}

interface CategoryList {
  items: HelpStoreCategory[]
  /**
   * The number that the service reported. The `categories` getter returns its own count instead.
   */
  total?: number
}

/**
 * The order in which categories are shown. Codes that aren't listed here come after these.
 */
const categoryOrder = [
  'PSIH_HEALTH',
  'JOB_HEALTH',
  'PHY_HEALTH',
  'FIN_HEALTH',
  'HEALTH_IN_PLATE',
  'FAM_HEALTH',
  'HOME_HEALTH',
]

const buildState = () => ({
  products: { items: [] } as ProductList & { filteredBy?: 'none' },
  categories: { items: [] } as CategoryList,
  /** The number of the page in `products`; 0 until it is loaded. */
  currentPageProducts: 0,
  similarProducts: { items: [], total: 0 } as ProductList,
  /** The open product; null when it couldn't be loaded. */
  productDetails: {} as HelpStoreProduct | null,
  productsForSpecialist: { items: [], total: 0 } as ProductList,
})

/**
 * Falls back to the company whose site is open when there is no code or no company for it.
 */
const companyOf = (code?: string): PartnerCompany => getCompanyByCode(code) ?? getCurrentCompany()

/**
 * Copies the list, so its total and logo are kept and the reply itself isn't changed.
 */
const withPictures = (list: ProductList): ProductList => ({
  ...list,
  items: list.items.map(withImageAddress),
})

function productsPath({ admin, clinic, company, companyCode, ...question }: ProductsQuestion): string {
  const { page, count, sortOrder = { orderBy: 'id', order: 'desc' } } = question
  const partner = companyOf(companyCode)
  // An administrator's question names the clinic or company itself. Otherwise the partner company
  // decides both the code and whether the path is one for clinics.
  const isClinic = admin ? clinic : partner.isClinic
  // `||` also replaces an empty code. With neither a clinic nor a company code, the path is that
  // of "pemix".
  const code = (admin ? clinic || company : partner.code) || 'pemix'
  const { orderBy, order } = sortOrder
  const path = apiPath`/${code}/page/${page}/count/${count}/orderBy/${orderBy}/${order}`
  // For an administrator, clinic "c1", page 2 and count 9 give
  // "/clinic/c1/page/2/count/9/orderBy/id/desc". For a company "c2" the path starts with "/c2".
  return isClinic ? `/clinic${path}` : path
}

/** Loads a category's products without storing them. */
export async function getProductsForCategoryHttp({
  slug,
  page,
  count,
  sortOrder: { orderBy, order } = { orderBy: 'title', order: 'asc' },
}: PageQuestion & { slug: string }): Promise<ProductsReply> {
  const list = apiPath`/category/slug/${slug}/products`
  return get('PRODUCTS', list + apiPath`/page/${page}/count/${count}/orderBy/${orderBy}/${order}`)
}

/** Adds "help-store/" before a product's path in each language. */
const inHelpStore = (paths: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(paths).map(([locale, path]) => [locale, `help-store/${path}`]))

/** The help store, where clients find specialists by topic. Each topic, such as "Depression", is a product. */
export function buildPemixProducts() {
  const state = buildState()

  return defineModule(
    {
      state,
      getters: {
        ...fieldGetters(state),
        /** Leaves out the categories that the help store hides. */
        categories: ({ categories }): CategoryList => {
          // Filters when read, so the state still holds the hidden categories. The total is
          // counted again to match the items that are left.
          const items = categories.items.filter(({ visibleHelpstore }) => visibleHelpstore)
          return { items, total: items.length }
        },
      },
      mutations: {
        updateProducts(state, list: ProductList) {
          // Each new list starts out marked as unfiltered, whichever action loaded it.
          state.products = { ...withPictures(list), filteredBy: 'none' }
        },
        updateCategories(state, { items, total }: CategoryList) {
          // Sorting happens here, so every reader of the state gets the fixed order, and the total
          // stays the service's number.
          state.categories = { items: inOrderOf(categoryOrder, items).map(withImageAddress), total }
        },
        updateCurrentPageProducts(state, page: number) {
          state.currentPageProducts = page
        },
        updateProductDetails(
          state,
          { rsp, companyInfo }: { rsp?: HelpStoreProduct; companyInfo?: Partial<PartnerCompany> },
        ) {
          // There are three cases: a product is stored with its picture address and the company's
          // logo, a reply with status 404 is stored as it is, and a missing reply becomes null. A
          // page can therefore tell "not found" from "failed to load".
          const isFound = rsp && rsp.status !== 404
          state.productDetails = isFound
            ? {
                ...withImageAddress(rsp),
                specialists: rsp.specialists ?? [],
                companyLogo: companyInfo?.logos,
              }
            : (rsp ?? null)
        },
        updateSimilarProducts(state, list: ProductList) {
          state.similarProducts = withPictures(list)
        },
        updateProductsForSpecialist(state, list: ProductList) {
          state.productsForSpecialist = withPictures(list)
        },
      },
    },
    {
      /** Loads a page of products. On a failure, it doesn't reject, but empties the list. */
      getProducts({ commit, fillLatest }, question: ProductsQuestion) {
        const { admin, companyCode, page } = question
        // The path is built inside the function, so that an error while building it is handled
        // like a failed request.
        const load = async () =>
          get<ProductsReply>(admin ? 'PRODUCTS_ADMIN' : 'PRODUCTS', productsPath(question))
        return fillLatest('updateProducts', optional(load), (reply) => {
          // Committed only for a reply. After a failure the list is empty, but the number of the
          // last loaded page remains.
          if (reply) commit('updateCurrentPageProducts', page)
          // Administrators' lists carry no logo, because they aren't tied to the partner company's
          // site.
          const companyLogo = admin ? undefined : companyOf(companyCode).logos
          return {
            items: reply?.products ?? [],
            total: reply?.total ?? 0,
            companyLogo,
            listOf: companyCode ?? '',
          }
        })
      },

      async getAllProducts({ fillLatest }) {
        // Asks for a single page of up to 400 products. There is no `optional` here, so a failure
        // rejects and the caller has to handle it.
        const request = get<ProductsReply>('PRODUCTS_ADMIN', '/page/1/count/400')
        await fillLatest('updateProducts', request, ({ products, total }) => ({ items: products, total }))
      },

      /** Loads the categories. On a failure, it doesn't reject, but empties the list. */
      getCategoriesForData({ fillLatest }, { admin, clinic, company }: CategoriesQuestion) {
        const load = async () =>
          get<{ categories: HelpStoreCategory[]; total: number }>(
            admin ? 'PRODUCTS_ADMIN' : 'PRODUCTS',
            clinic ? apiPath`/categories/clinic/${clinic}` : apiPath`/categories/company/${company ?? ''}`,
          )
        return fillLatest('updateCategories', optional(load), (reply) => ({
          items: reply?.categories ?? [],
          total: reply?.total ?? 0,
        }))
      },

      /** Loads a page of a category's products. On a failure, it doesn't reject, but empties the list. */
      getProductsForCategory({ fillLatest }, question: PageQuestion & { slug: string }) {
        // Fills the same `products` list as `getProducts`, but leaves `currentPageProducts` as it
        // was.
        const load = () => getProductsForCategoryHttp(question)
        return fillLatest('updateProducts', optional(load), (reply) => ({
          items: reply?.products ?? [],
          total: reply?.total ?? 0,
        }))
      },

      /** Loads the category's slug in each language. */
      getProductCategoryCanonical: (_, slug: string) =>
        get<Record<string, string>>('PRODUCTS', apiPath`/category/canonical/${slug}`, {
          suppressNotifyErrors: true,
        }),

      // `companyCode` isn't part of the request. It only selects the company whose logo is stored
      // with the product.
      getProductDetails({ fillLatest }, { categorySlug, slug, companyCode }: ProductQuestion) {
        const load = async (): Promise<HelpStoreProduct> => {
          const path = apiPath`/products/category/${categorySlug}/${slug}`
          const product = await get<HelpStoreProduct | ''>('PEMIX_PUBLIC_V2', path)
          // Turns the empty reply into a status that the mutation recognises. For a found product,
          // a path such as "somn" becomes "help-store/somn".
          return product ? { ...product, canonical: inHelpStore(product.canonical) } : { status: 404 }
        }
        return fillLatest('updateProductDetails', optional(load), (rsp) => {
          // A found product has at least an empty object here, which counts as true and clears the
          // links of an earlier product. After status 404 or a failure, `pageMeta` isn't touched.
          if (rsp?.canonical) getStore().commit('pageMeta/updateCanonicalData', rsp.canonical)
          return { rsp, companyInfo: companyOf(companyCode) }
        })
      },

      getSimilarProducts: (
        { fillLatest },
        { id, page, count }: { id: number | string; page: number; count: number },
      ) =>
        optional(async () => {
          // Uses the company whose site is open, since this action takes no company code.
          const { isClinic, code, logos } = companyOf()
          const partner = apiPath`/${isClinic ? 'clinic' : 'company'}/${code || 'pemix'}`
          // `partner` has already been through `apiPath`, so it is joined as plain text. For
          // product 5 without a company code, the path is
          // "/products/company/pemix/related/5/page/1/count/3" for page 1 and count 3.
          const path = `/products${partner}` + apiPath`/related/${id}/page/${page}/count/${count}`
          const request = get<HelpStoreProduct[]>('PEMIX_PUBLIC_V2', path)
          return fillLatest('updateSimilarProducts', request, (items) => ({
            items,
            total: 27,
            companyLogo: logos,
          }))
        }),

      // `optional` encloses the storing as well as the request, so the converter can rely on a
      // reply. The service sends a bare list, and its length serves as the total.
      getProductsForSpecialist: ({ fillLatest }, { specialistId }: { specialistId: number }) =>
        optional(async () => {
          const path = apiPath`/products/provider/${specialistId}`
          const request = get<HelpStoreProduct[]>('PEMIX_PUBLIC_V2', path)
          return fillLatest('updateProductsForSpecialist', request, (items) => ({
            items,
            total: items.length,
          }))
        }),

      getProductSummary: (_, { uuid }: { uuid: string }) =>
        get<{ title?: string }>('PEMIX_PUBLIC_V2', apiPath`/products/product/${uuid}/summary`),

      getProductForTag: (_, { tagSlug, page, count, language }: TagQuestion) =>
        optional(async () => {
          const path = apiPath`/tag/${tagSlug}/page/${page}/count/${count}`
          const headers = language ? { 'Accept-language': language } : undefined
          const reply = await get<ProductsReply>('PRODUCTS', path, { headers })
          // The result goes to the caller and not into the store, so the picture addresses are
          // added here and not by a mutation.
          return { ...reply, products: reply.products.map(withImageAddress) }
        }),

      // Turns off the notice for errors, so it is up to the caller to tell the user that saving
      // failed.
      saveProduct: (_, product: HelpStoreProduct) =>
        post('PRODUCTS_ADMIN', '/product', product, { suppressNotifyErrors: true }),

      saveCategory: (_, category: HelpStoreCategory) => post('PRODUCTS_ADMIN', '/category', category),
    },
  )
}
