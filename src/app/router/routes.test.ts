/*
 * Checks which route name a path ends at, which words the paths contain and which texts the
 * routes' meta yields. Each router is built from the real route lists with placeholder screens,
 * after a translator for the wanted language has been registered.
 */
import { beforeAll, expect, test } from 'vitest'
import { createMemoryHistory, createRouter, RouterView, type RouteRecordRaw } from 'vue-router'
import { getI18n, setI18n } from '@/core/sharedInstances'
import { createAppI18n, loadTexts } from '@/i18n'
import { customerRoutes } from './customerRoutes'
import { providerRoutes, specialistProfileTabRoutes } from './providerRoutes'
import { sharedRoutes } from './sharedRoutes'

// The route lists translate their paths while they are being built, so the texts must be loaded
// first.
beforeAll(() => loadTexts())

/**
 * Registers the translator as well as returning it, because the titles are looked up through the
 * shared one later on.
 */
function translator(locale = 'en') {
  const { global } = createAppI18n().i18n
  global.locale.value = locale
  setI18n(global)
  return global
}

/** Replaces the screens, which take long to load. These tests only need the paths. */
const withoutScreens = (routes: RouteRecordRaw[]): RouteRecordRaw[] =>
  routes.map((route) => ({
    ...route,
    ...(route.component && { component: RouterView }),
    ...(route.children && { children: withoutScreens(route.children) }),
  })) as RouteRecordRaw[]

/** A router for both areas, without the navigation guard. */
function router(locale?: string) {
  const texts = translator(locale)
  return createRouter({
    history: createMemoryHistory(),
    routes: withoutScreens([
      {
        path: '/customer',
        children: [...customerRoutes(), ...sharedRoutes(texts)],
      },
      { path: '/provider', children: providerRoutes() },
    ]),
  })
}

// Several paths fit more than one route: "blog/tag/sleep" would also fit "blog/:category/:slug",
// but the fixed word wins.
test.each([
  ['/customer', 'index'],
  ['/customer/no/such/page', 'index'],
  ['/customer/tests', 'scaleList'],
  ['/customer/tests/tests-list', 'scaleList'],
  ['/customer/tests/burnout', 'scale'],
  ['/customer/tests/burnout/12', 'scaleResult'],
  ['/customer/help-store/pemix', 'products'],
  ['/customer/help-store/pemix/coaching', 'categoryPage'],
  ['/customer/help-store/pemix/coaching/first-steps', 'productPage'],
  ['/customer/blog/tag/sleep', 'blogPostTagList'],
  ['/customer/blog/page/2', 'blog'],
  ['/customer/blog/sleep/why-we-dream', 'blogPost'],
  ['/customer/education-hub/listen/calm/2', 'education-hub-podcast'],
  ['/provider', 'prov-index'],
  ['/provider/no/such/page', 'prov-index'],
  ['/provider/customers', 'prov-customersPage'],
  ['/provider/invoices', 'prov-appointmentInvoices'],
])('%s shows "%s"', async (path, name) => {
  // A push is needed, since resolve doesn't follow redirects: "/customer/tests" would stop at
  // "scaleWrapper".
  const areas = router()
  await areas.push(path)
  expect(areas.currentRoute.value.name).toBe(name)
})

test('Romanian paths have Romanian words', () => {
  expect(router('ro').resolve({ name: 'scaleList' }).path).toBe('/customer/teste/lista-teste')
  // German has no words of its own for the paths, so they are the English ones.
  expect(router('de').resolve({ name: 'scaleList' }).path).toBe('/customer/tests/tests-list')
})

test('the titles change with the language', () => {
  const areas = router()
  // Resolves again at each call, because a resolved route holds a merged copy of the meta, with
  // the titles as they were at that moment.
  const titles = () => ['journal', 'howItWorks'].map((name) => areas.resolve({ name }).meta.pageTitle)
  expect(titles()).toEqual(['My journal', 'How it works'])
  getI18n().locale.value = 'ro'
  expect(titles()).toEqual(['Jurnalul meu', 'Cum funcționează'])
})

test('the specialist’s profile has its thirteen tabs in order', () => {
  // The test before leaves the shared translator in Romanian, but the title expected below is
  // English.
  translator()
  const [settings] = specialistProfileTabRoutes()
  const tabs = settings!.children!.map(({ meta }) => meta!)
  expect(tabs.map(({ dataTst }) => dataTst).join(' ')).toBe(
    'PERSONAL ABOUT PROFESSIONAL EDUCATION LICENSES MEMBERSHIP DOCUMENTS AVAILABILITY BILLING_INFO SETTINGS PREMIUM_ACCOUNT MY_STORE TERMS',
  )
  expect(tabs.filter(({ noScroll }) => noScroll).map(({ title }) => title)).toEqual(['Availability'])
})
