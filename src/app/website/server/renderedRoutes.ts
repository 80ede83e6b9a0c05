import { landingPaths } from '@/features/landingPages'

/** The names of the routes that the server renders. All others are rendered in the browser only. */
const renderedRoutes = new Set<unknown>([
  'index',
  'contact',
  'aboutUs',
  'howItWorks',
  'helpline',
  'corporateClients',
  'organizationalWellbeing',
  'trendsReports',
  'veltora',
  'clinics',
  'doctors',
  'einvoiceAccountantAuth',
  'help-store-search',
  'specProfile',
  'products',
  'productsPage',
  'categoryPage',
  'productPage',
  'vouchers',
  'psychotherapy-subscriptions',
  'scaleList',
  'scale',
  'blog',
  'blogPost',
  'blogPostCategoryList',
  'blogPostTagList',
  'blogPostListByCharacter',
  'education-hub',
  '404',
  // Unknown addresses lead to a route without a name, which shows the 404 page.
  undefined,
  ...Object.keys(landingPaths),
])

export const isServerRendered = (name: unknown) => renderedRoutes.has(name)
