/*
 * Joins the route lists of several topics into one flat list, with paths relative to the route
 * that it is mounted under. Functions that take the translator write its words into the paths when
 * they run, so a path keeps the language of that moment, while titles follow a later change. Names
 * are the same in all languages, which lets redirects and guards rely on them. Some of the lists
 * are constants declared further down, so sharedRoutes may be called only after the module has
 * loaded.
 */
import type { RouteRecordRaw } from 'vue-router'
import type { Translator } from '@/core/sharedInstances'
import { blogScreens } from '@/features/blog'
import { bookingScreens } from '@/features/booking'
import { discoveryScreens } from '@/features/discovery'
import { freeMeetingScreens } from '@/features/freeMeeting'
import { getHelpScreens } from '@/features/getHelp'
import { paymentScreens } from '@/features/payment'
import { publicScreens } from '@/features/publicPages'
import { helpStoreScreens } from '@/features/helpStore'
import { mediaScreens } from '@/features/media'
import { scaleScreens } from '@/features/scales'
import { shopScreens } from '@/features/shop'
import { titled } from './titled'

/**
 * The routes that the clients' area ("/customer") and the public website share: finding help, self-assessment, the
 * store, booking and the library. In the app, the store's path contains the partner company, which on the website is
 * known from the host.
 */
export const sharedRoutes = (translator: Translator, store = 'help-store/:company'): RouteRecordRaw[] => [
  ...scaleRoutes(translator),
  ...findingHelpRoutes(translator),
  ...storeRoutes(translator, store),
  ...bookingRoutes,
  ...blogRoutes(translator),
  ...educationHubRoutes(),
  ...selfHelpRoutes(),
  {
    path: translator.t('urls.howItWorks'),
    name: 'howItWorks',
    component: publicScreens.HowItWorks,
    meta: titled('pageTitles.howItWorks'),
  },
  {
    path: '404',
    name: '404',
    component: publicScreens.NotFound,
  },
]

function scaleRoutes({ t }: Translator): RouteRecordRaw[] {
  const tests = t('urls.tests')
  // The fixed words beat the parameter: in English, "tests/tests-list" is the list, while
  // "tests/burnout" opens the questionnaire with the slug "burnout". A test whose slug equals one
  // of those words couldn't be reached. The parameter "result" must keep its name, since
  // showsResult in guard.ts looks for it to hold back the survey, in campaigns too.
  return [
    {
      path: tests,
      name: 'scaleWrapper',
      component: scaleScreens.ScalesPage,
      meta: titled('pageTitles.scaleList'),
      redirect: { name: 'scaleList' },
      children: [
        { path: t('urls.scaleList'), name: 'scaleList', component: scaleScreens.ScaleList },
        {
          path: `${t('urls.scaleHistory')}/:slug?`,
          name: 'scaleHistory',
          component: scaleScreens.ScaleHistory,
        },
      ],
    },
    { path: `${tests}/:slug`, name: 'scale', component: scaleScreens.ScaleQuestionnaire, props: true },
    {
      path: `${tests}/:slug/:result`,
      name: 'scaleResult',
      component: scaleScreens.ScaleQuestionnaire,
      props: true,
    },
    {
      path: `${t('urls.campaign')}/:campaign/:slug/:result?`,
      name: 'campaigns',
      component: scaleScreens.CampaignQuestionnaire,
      props: true,
      meta: titled('pageTitles.veltora'),
    },
  ]
}

/**
 * The name "specProfile" and its two parameters are also used by keepsPosition in guard.ts, which
 * compares them to tell whether a new hash is still on the same profile and tab.
 */
const findingHelpRoutes = ({ t }: Translator): RouteRecordRaw[] => [
  {
    path: 'automated-matching',
    name: 'automated-matching',
    component: discoveryScreens.AutomatedMatching,
    meta: titled('pageTitles.automatedMatching'),
  },
  {
    path: 'free-meeting',
    name: 'free-meeting',
    component: freeMeetingScreens.FreeMeeting,
    meta: titled('pageTitles.freeMeeting'),
  },
  {
    path: 'get-help',
    name: 'get-help',
    component: getHelpScreens.GetHelp,
    meta: titled('pageTitles.getHelp'),
  },
  {
    path: t('urls.helpline'),
    name: 'helpline',
    component: publicScreens.HelplinePage,
    meta: titled('pageTitles.helpline', { headerOverlap: true }),
  },
  {
    path: 'help-store-search',
    name: 'help-store-search',
    component: discoveryScreens.SpecialistSearch,
    meta: titled('storeSearch.pageTitle'),
  },
  {
    path: 'a/:pemixUrl/:tab?',
    name: 'specProfile',
    component: discoveryScreens.SpecialistProfile,
    props: true,
  },
]

function storeRoutes({ t }: Translator, store: string): RouteRecordRaw[] {
  // Both routes of the list show the same screen, which gets the page number as a prop on the
  // second one only.
  const productList = {
    component: helpStoreScreens.ProductList,
    props: true,
    meta: titled('products.pemixWebstoreTitle'),
  }
  // "page" is a fixed word, so "page/2" after the store's path is the second page of the list and
  // not the product "2" in a category "page". Without it, "coaching/first-steps" gives the
  // categorySlug "coaching" and the slug "first-steps". If the store's path contains a parameter,
  // such as ":company", the screens with props receive it as well.
  return [
    { path: store, name: 'products', ...productList },
    { path: `${store}/page/:page`, name: 'productsPage', ...productList },
    {
      path: `${store}/:categorySlug`,
      name: 'categoryPage',
      component: helpStoreScreens.ProductCategory,
      props: true,
    },
    {
      path: `${store}/:categorySlug/:slug`,
      name: 'productPage',
      component: helpStoreScreens.ProductPage,
      props: true,
    },
    {
      path: 'vouchers-shop',
      name: 'vouchers',
      component: shopScreens.VouchersShop,
      meta: titled('pageTitles.vouchers', { headerOverlap: true }),
    },
    {
      path: t('urls.psychoterapySubscriptions'),
      name: 'psychotherapy-subscriptions',
      component: shopScreens.PsychotherapySubscriptions,
      meta: titled('pageTitles.psychoterapySubscriptions', { headerOverlap: true }),
    },
  ]
}

/**
 * There is no props setting here, so the screen isn't handed the parameters as props.
 */
const bookingPage = {
  component: bookingScreens.BookingPage,
  meta: titled('bookingWizardV2.completeBooking'),
}
/**
 * The beginning "bookingWizard" is a rule and not just a habit: guard.ts recognises a booking by
 * it and keeps the scroll position when the path changes but specialistUrl doesn't, as from one
 * slot to another. "bookingPayment" begins differently, so going to the payment scrolls to the
 * top.
 */
const bookingRoutes: RouteRecordRaw[] = [
  { path: 'booking/:specialistUrl/app/:appId/:productId?', name: 'bookingWizard', ...bookingPage },
  { path: 'booking/:specialistUrl/slot/:slotStart/:productId?', name: 'bookingWizardSlot', ...bookingPage },
  {
    path: 'booking/:specialistUrl/paidChat/:paidChatProduct/:profileId',
    name: 'bookingWizardChat',
    ...bookingPage,
  },
  { path: 'booking/voucher/:voucherCode', name: 'bookingWizardVoucher', ...bookingPage },
  { path: 'booking/payment/:orderId', name: 'bookingPayment', component: paymentScreens.CardPayment },
]

const blogRoutes = ({ t }: Translator): RouteRecordRaw[] => {
  // With props set to true, the parameters become props of the same name, so renaming one in a
  // path also means renaming the screen's prop.
  const list = { component: blogScreens.BlogPostList, props: true }
  const post = { component: blogScreens.BlogPost, props: true }
  // Addresses with a page number lead to the list without one. A redirect by name passes the
  // parameters on, so "blog/sleep/page/2" still opens the category "sleep" and merely drops the 2.
  // As elsewhere, fixed words such as "tag" and "page" win over ":category".
  return [
    {
      path: 'blog',
      name: 'blog',
      component: blogScreens.BlogHome,
      meta: titled('pageTitles.blog'),
    },
    { path: 'blog/page/:page', redirect: { name: 'blog' } },
    { path: 'blog/:categorySlug', name: 'blogPostCategoryList', ...list },
    { path: 'blog/:categorySlug/page/:page', redirect: { name: 'blogPostCategoryList' } },
    { path: 'blog/tag/:tagSlug', name: 'blogPostTagList', ...list },
    { path: 'blog/tag/:tagSlug/page/:page', redirect: { name: 'blogPostTagList' } },
    { path: 'blog/:category/:slug', name: 'blogPost', ...post },
    {
      path: `blog/${t('urls.articles')}/:character`,
      name: 'blogPostListByCharacter',
      ...list,
      meta: titled('pemixBlog.alphabeticalOrder'),
    },
    { path: 'blog/preview/post/:postId', name: 'blogPostPreview', ...post },
  ]
}

function educationHubRoutes(): RouteRecordRaw[] {
  const listen = titled('educationHub.listen.heading')
  const watch = titled('educationHub.watch.heading')
  // A season has no page of its own, so "listen/calm/2" leads to the podcast "calm". A category of
  // workshops likewise leads back to the page with all of them.
  return [
    {
      path: 'education-hub',
      name: 'education-hub',
      component: mediaScreens.EducationHub,
      meta: titled('index.educationHub'),
    },
    {
      path: 'education-hub/listen',
      name: 'education-hub-listen',
      component: mediaScreens.ListenPage,
      meta: listen,
    },
    {
      path: 'education-hub/listen/:podcast',
      name: 'education-hub-podcast',
      component: mediaScreens.PodcastPage,
      props: true,
      meta: listen,
    },
    { path: 'education-hub/listen/:podcast/:season', redirect: { name: 'education-hub-podcast' } },
    {
      path: 'education-hub/listen/:podcast/:season/:episode',
      name: 'education-hub-episode',
      component: mediaScreens.MediaPage,
      // MediaPage serves podcasts, workshops and exercises, so each route maps its own parameters
      // to the same props. "listen/calm/2/intro" gives the seriesSlug "calm", the season "2" as a
      // string, and the mediaSlug "intro".
      props: ({ params: { podcast, season, episode } }) => ({
        type: 'PODCAST',
        seriesSlug: podcast,
        season,
        mediaSlug: episode,
      }),
      meta: listen,
    },
    {
      path: 'education-hub/watch',
      name: 'education-hub-watch',
      component: mediaScreens.WatchPage,
      meta: watch,
    },
    { path: 'education-hub/watch/:category', redirect: { name: 'education-hub-watch' } },
    {
      path: 'education-hub/watch/:category/:workshop',
      name: 'education-hub-watch-workshop',
      component: mediaScreens.MediaPage,
      // The category takes the place of the series, and there is no season.
      props: ({ params }) => ({ type: 'WATCH', seriesSlug: params.category, mediaSlug: params.workshop }),
      meta: watch,
    },
  ]
}

function selfHelpRoutes(): RouteRecordRaw[] {
  // One object for all three levels, so the title from the route stays the same from the overview
  // down to an exercise.
  const meta = titled('selfHelp.title')
  return [
    { path: 'self-help', name: 'self-help', component: mediaScreens.SelfHelpHome, meta },
    {
      path: 'self-help/:category',
      name: 'self-help-category',
      component: mediaScreens.SelfHelpCategory,
      props: true,
      meta,
    },
    {
      path: 'self-help/:category/:exercise',
      name: 'self-help-exercise',
      component: mediaScreens.MediaPage,
      // "self-help/sleep/breathing" gives the seriesSlug "sleep" and the mediaSlug "breathing";
      // the type is what tells the screen that this isn't a workshop.
      props: ({ params }) => ({ type: 'SELF-HELP', seriesSlug: params.category, mediaSlug: params.exercise }),
      meta,
    },
  ]
}
