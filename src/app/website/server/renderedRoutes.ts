import { landingPaths } from '@/features/landingPages'

/** The pages that come with their content. All others are drawn by the browser alone. */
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
  'scaleList',
  'scale',
  'blog',
  'blogPost',
  'blogPostCategoryList',
  'blogPostTagList',
  'blogPostListByCharacter',
  'education-hub',
  '404',
  // Whatever no route names: the page that says so.
  undefined,
  ...Object.keys(landingPaths),
])

export const isServerRendered = (name: unknown) => renderedRoutes.has(name)
