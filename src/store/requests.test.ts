/*
 * Checks that the store's actions send the right requests with the right bodies. `requests` maps a
 * group of store modules to a function that dispatches their actions and returns a row for each:
 * the promise, the expected request and the expected body. `it.each` makes one test of each group,
 * which signs in, starts recording, creates a store and then calls the function. Recorded requests
 * and rows are compared by position, so a row's place must be the place of its dispatch, and an
 * action that sends no request or two of them makes the test fail.
 */
import { beforeEach, expect, it } from 'vitest'
import { useLocalBackend } from '../../tests/support/backend'
import { useTexts } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { setStore } from '@/core/sharedInstances'
import type { Availability } from '@/types/practice'
import { createStore, type AppStore } from '.'

/** A dispatched action, the request that it has to send, and its body. */
type Row = [answer: Promise<unknown>, request: string, body?: unknown]

/**
 * One form serves two groups, `booking` and `admin`. The recorded body of a form is compared with
 * a plain object of its fields, here `{ title: 'Hello' }`.
 */
const form = new FormData()
// In the `admin` group, the expected body of this form is the constant `details`. Another title
// here needs the same change there and in the row for `booking/bookings`.
form.set('title', 'Hello')
const period = { startDate: '2026-01-01', endDate: '2026-02-01' }
/**
 * The same two dates as in `period`, written as a query. Requests are compared as text, so the
 * order of the parameters counts: an action that puts `endDate` first fails, although a server
 * might treat both alike.
 */
const periodQuery = 'startDate=2026-01-01&endDate=2026-02-01'
/**
 * The country code is the full label with the country's name, and the two actions that get this
 * object have to send it unchanged, without reducing it to the digits.
 */
const phone = { phoneCountryCode: 'Romania (+40)', phoneNumber: '721000000' }

/** All requests of the store, including those that no page in this repository uses. */
// prettier-ignore
const requests: Record<string, (ask: AppStore['dispatch'], commit: AppStore['commit']) => Row[]> = {
  // A row without a third element expects a request without a body. The role that is passed,
  // 'prov' or 'cust', becomes a segment of the path. `adminGetSpecialistsDetails` appears twice
  // because `clinicAdmin` moves the request from /rest/adminManagement to
  // /rest/v2/corporateSpecialist, while the id 4 stays at the end in both.
  userInfo: (ask) => [
    [ask('userInfo/getRoles'), 'GET /Auth/user/roles'],
    [ask('userInfo/getIsLoggedIn'), 'GET /rest/v2/public/islogged'],
    [ask('userInfo/getNewApps', 'prov'), 'GET /rest/v2/appointment/info/prov/nextRelevantAppointments'],
    [ask('userInfo/getNewMessages', 'cust'), 'GET /rest/v2/account/cust/unreadMessagesCount'],
    [ask('userInfo/getProfileSettingsWithoutClients'), 'GET /rest/v2/provider/settings/settingsWithoutClients'],
    [ask('userInfo/adminGetSpecialistsDetails', { id: 4 }), 'GET /rest/adminManagement/loadSpecialistDetails/4'],
    [ask('userInfo/adminGetSpecialistsDetails', { id: 4, clinicAdmin: true }), 'GET /rest/v2/corporateSpecialist/loadSpecialistDetails/4'],
    [ask('userInfo/checkIfEmailIsValidated'), 'GET /rest/v2/client/invalidEmail'],
    [ask('userInfo/resendActivationCode'), 'GET /rest/v2/client/resendActivationEmail'],
    [ask('userInfo/checkIfThisPhoneIsValidated', phone), 'POST /rest/v2/client/isPhoneNumberValidated', phone],
    [ask('userInfo/notificationDetails'), 'GET /rest/v2/client/notificationsDetails'],
    [ask('userInfo/setCorporatePrivateEmail', 'a@b.ro'), 'POST /rest/v2/client/notificationEmail', 'a@b.ro'],
    [ask('userInfo/getLanguages'), 'GET /rest/v2/public/languages'],
    [ask('userInfo/checkForFreeMeetingReservtion'), 'GET /rest/v2/public/freeMeeting'],
    [ask('userInfo/checkForGetHelpData'), 'GET /rest/v2/public/getHelp'],
    [ask('userInfo/updateOnboarding', 'cust'), 'GET /rest/account/cust/onboard'],
  ],

  'settings, userCredits': (ask) => [
    [ask('settings/getGeneralSettings'), 'POST /rest/v2/public/getSettings', ['Msg_Max_Length', 'PROACTIVE_SEARCH_QUESTION_MIN_LENGTH', 'fbAppID', 'GoogleMapsAPIKey']],
    [ask('settings/getGoogleMapsAPiKey'), 'POST /rest/v2/public/getSettings', ['GoogleMapsAPIKey']],
    [ask('userCredits/getUserCredits', {}), 'GET /rest/v2/user/details/credits'],
    [ask('userCredits/getUserCredits', { priceToPay: 150, ignorePromise: true }), 'GET /rest/v2/user/details/credits?price=150'],
    [ask('userCredits/getCashOutLimit'), 'GET /rest/v2/user/details/cashOutLimit'],
    [ask('userCredits/getStoreCreditLimit'), 'GET /rest/v2/user/details/storeCreditLimit'],
    [ask('userCredits/getCreditLimit'), 'GET /rest/v2/user/details/creditLimit'],
    [ask('userCredits/getReferralCode'), 'GET /rest/v2/account/createReferralForUser'],
    [ask('userCredits/addVoucher', '../a b'), 'GET /rest/v2/account/useVoucher/..%2Fa%20b'],
  ],

  // Here `payload` becomes the body and `query` the query string, and an empty payload is still
  // sent as `{}`. `getClients` needs three rows, since each of the three roles has its own path.
  // Values are encoded: '../x' has to arrive as ..%2Fx, because a bare slash would add a segment
  // and so address another endpoint. `getProviderAppointments` and `getProviderChildAppointments`
  // share one path and differ just in the body.
  appointments: (ask) => [
    [ask('appointments/getMyAppointments', { payload: { ascending: true } }), 'POST /rest/v2/client/getMyAppointments', { ascending: true }],
    [ask('appointments/getMyAppointments', { payload: {}, query: { count: 3, offset: 0 } }), 'POST /rest/v2/client/getMyAppointments?count=3&offset=0', {}],
    [ask('appointments/getProviderAppointments', { partner: 3 }), 'POST /rest/v2/specialist/getAllAppointments', { partner: 3 }],
    [ask('appointments/getProviderChildAppointments', { parentUuid: 'p' }), 'POST /rest/v2/specialist/getAllAppointments', { parentUuid: 'p' }],
    [ask('appointments/getClients', { userRole: 'prov' }), 'GET /rest/v2/specialist/clients/simple'],
    [ask('appointments/getClients', { userRole: 'admin' }), 'GET /rest/v2/admin/clients'],
    [ask('appointments/getClients', { userRole: 'clinic-admin' }), 'GET /rest/corporateSpecialist/clients'],
    [ask('appointments/getAllProviderClients'), 'GET /rest/v2/specialist/clients'],
    [ask('appointments/getInvoicedClients'), 'GET /rest/v2/specialist/invoicedClients'],
    [ask('appointments/getProviderReviews', { userID: null }), 'POST /rest/v2/public/provider/getReviews', { userID: null }],
    [ask('appointments/getProviderReviewsCount', { pemixURL: '../x' }), 'GET /rest/v2/public/profile-page/..%2Fx/stars'],
    [ask('appointments/getAppsForAnalytics', { startDate: 1 }), 'POST /rest/v2/appointment/info/getAppsForAnalytics', { startDate: 1 }],
    [ask('appointments/getInvoiceDetails', 'a-1'), 'GET /rest/v2/customerInvoice/byAppUuid/a-1'],
    [ask('appointments/getPartners'), 'GET /rest/v2/user/details/partners'],
    [ask('appointments/getSpecialistDetailsById', 7), 'GET /rest/v2/public/specialist-details/7'],
    [ask('appointments/getSpecialistDetails', { pemixURL: 'ana pop' }), 'GET /rest/v2/public/profile-page/ana%20pop/specialist-details'],
    [ask('appointments/getCustomerInfo', 'a-1'), 'GET /rest/v2/appointment/a-1/clientClinicDetails'],
    [ask('appointments/isAppFromMedicalDomain', 'a-1'), 'GET /rest/v2/appointment/a-1/isMedical'],
    [ask('appointments/getPrescription', { appUUID: 'a-1' }), 'GET /api/medical-service/prescription/a-1'],
    [ask('appointments/getPrescription', { appUUID: 'a-1', userRole: 'cust' }), 'GET /api/medical-service/prescription/cust/a-1'],
    [ask('appointments/savePrescription', { appUuid: 'a-1', payload: { diagnosisIds: [2], drugs: [] } }), 'POST /api/medical-service/prescription/a-1', { diagnosisIds: [2], drugs: [] }],
    [ask('appointments/getTestimonials', { payload: { userID: 7, amount: 3, index: 0 } }), 'POST /rest/v2/public/provider/getReviewsWithCount', { userID: 7, amount: 3, index: 0 }],
  ],

  'catalogs, termsAndConditions': (ask) => [
    [ask('catalogs/getCountries'), 'POST /rest/v2/user/details/getCatalogsAsDDL', ['Country']],
    [ask('catalogs/getCounties', 'RO'), 'POST /rest/v2/user/details/getFilteredDDL', { catalog: 'County', filterColumn: 'country.code', filterValue: 'RO' }],
    [ask('catalogs/getCities', 'CJ'), 'POST /rest/v2/user/details/getFilteredDDL', { catalog: 'City', filterColumn: 'county.code', filterValue: 'CJ' }],
    [ask('catalogs/getContinents'), 'GET /rest/v2/specialist/ga/continents'],
    [ask('catalogs/getCountriesByContinent', 2), 'GET /rest/v2/specialist/ga/countriesByContinent/2'],
    [ask('catalogs/getAllSkills'), 'GET /rest/v2/specWizard/skills'],
    [ask('catalogs/getPublicSpecialists', { length: 8 }), 'GET /rest/v2/public/specialists?qty=8'],
    [ask('catalogs/getReviews'), 'GET /rest/v2/public/reviews?language=RO'],
    [ask('termsAndConditions/getTermsAndConditions', { langCode: 'ro', type: 'CLIENT' }), 'POST /rest/v2/public/getTranslatedTermsAndConditions', { code: 'ro', name: 'CLIENT' }],
    [ask('termsAndConditions/getNewSpecialistTerms'), 'GET /rest/v2/account/newTerms'],
  ],

  'proactiveSearch, automatedMatching, symptomMatching': (ask, commit) => {
    // Runs before the first dispatch, so the actions of this group find the index 2 in the store.
    // None of the `symptomMatching` rows expects that 2 in its request: the 4 in back/4 comes from
    // the action's own payload. A mutation used here must not send a request, as the recorded list
    // would then have an entry without a row.
    commit('symptomMatching/changeIndex', 2)
    // The elements of the array are evaluated from top to bottom, and each `ask` dispatches its
    // action at that moment, which gives requests and rows the same order. The two rows for
    // `getDomainAreas` show that `matching: false` leaves the parameter out instead of sending
    // matching=false. Language codes are passed on in the case in which they come, 'RO' for one
    // action and 'ro' for the others.
    return [
      [ask('proactiveSearch/getProNotifications'), 'GET /rest/clientDashboard/proactiveSearchNotifications'],
      [ask('proactiveSearch/getDomainAreas', { lang: 'ro', matching: true }), 'GET /rest/v2/public/domainAreas?lang=ro&matching=true'],
      [ask('proactiveSearch/getDomainAreas', { lang: 'ro', matching: false }), 'GET /rest/v2/public/domainAreas?lang=ro'],
      [ask('proactiveSearch/getLanguages', 'ro'), 'GET /rest/v2/public/languages?lang=ro'],
      [ask('proactiveSearch/getDomains', 'ro'), 'GET /rest/v2/public/domains?lang=ro'],
      [ask('proactiveSearch/getDomainSpecialities', 9), 'GET /rest/v2/public/specialties/9'],
      [ask('automatedMatching/getQuestions', { domainId: 2, languageCode: 'RO' }), 'GET /rest/v2/public/match/questions/2/RO'],
      [ask('symptomMatching/getQuestions', { languageCode: 'ro' }), 'GET /api/symptomChecker-service/symptom_checker/question/ro'],
      [ask('symptomMatching/saveAnswer', { AGE: 30 }), 'POST /api/symptomChecker-service/symptom_checker/saveAnswer', { AGE: 30 }],
      [ask('symptomMatching/backSymptomMatching', 4), 'GET /api/symptomChecker-service/symptom_checker/back/4'],
      [ask('symptomMatching/resetSymptomMatching'), 'GET /api/symptomChecker-service/symptom_checker/resetAndResume'],
      [ask('symptomMatching/getResult', { AGE: 30 }), 'POST /api/symptomChecker-service/symptom_checker/query', { AGE: 30 }],
    ]
  },

  // Most of these actions take an optional specialist. With an id, the query gets specialistID=4;
  // with an empty payload, or none at all, there is no query. Two cases differ:
  // `getDocumentsTabData` with `isCustomer` ignores the id that it is given, and
  // `getBillingLegals` prefers the id to the UUID if it has both. The actions for a clinic's
  // specialists put the id into the path instead.
  profile: (ask) => {
    const specialistId = 4
    // The type makes the compiler check that this is a complete `Availability`, even with empty
    // lists. Both actions that save it must send exactly this object: for `saveAvailability` it
    // comes in as `data`, for `saveClinicSpecialistAvailability` as `payload`.
    const week: Availability = { meetingType: 'Online', meetingDuration: 50, weekdays: [], outOfOffice: [] }
    return [
      [ask('profile/getStoreData', { specialistId }), 'GET /rest/v2/specWizard/store?specialistID=4'],
      [ask('profile/getPersonalTabData', { specialistId }), 'GET /rest/v2/client/personalInfo?specialistID=4'],
      [ask('profile/savePersonalTabData', { specialistId, data: { name: 'Ana' } }), 'POST /rest/v2/client/saveTabPersonal?specialistID=4', { name: 'Ana' }],
      [ask('profile/getSpecialistProfile', { specialistId }), 'GET /rest/v2/specWizard/profile?specialistID=4'],
      [ask('profile/getAboutTabData', { specialistId }), 'GET /rest/v2/specWizard/personal?specialistID=4'],
      [ask('profile/saveAboutTabData', { data: { description: 'Hi' } }), 'POST /rest/v2/specWizard/personal', { description: 'Hi' }],
      [ask('profile/getProfessionalTabData'), 'GET /rest/v2/specWizard/professional'],
      [ask('profile/saveProfessionalTabData', { specialistId, data: { licensedIn: 'RO' } }), 'POST /rest/v2/specWizard/professional?specialistID=4', { licensedIn: 'RO' }],
      [ask('profile/getEducationTabData', {}), 'GET /rest/v2/specWizard/education'],
      [ask('profile/getLicensesTabData', {}), 'GET /rest/v2/specWizard/licenses'],
      [ask('profile/getMembershipTabData', {}), 'GET /rest/v2/specWizard/memberships'],
      [ask('profile/getDocumentsTabData', { isCustomer: true, specialistId }), 'GET /rest/v2/client/loadDocumentsTab'],
      [ask('profile/getDocumentsTabData', { specialistId }), 'GET /rest/specWizard/loadDocumentsTab?specialistID=4'],
      [ask('profile/getSettingsTabData', {}), 'GET /rest/v2/specWizard/settings'],
      [ask('profile/getBillingTabData', {}), 'GET /rest/v2/specWizard/billingInfo'],
      [ask('profile/getPremiumTabData', {}), 'GET /rest/v2/specWizard/premium'],
      [ask('profile/getAvailability', {}), 'GET /rest/v2/specWizard/availability'],
      [ask('profile/saveAvailability', { data: week }), 'POST /rest/v2/specWizard/availability', week],
      [ask('profile/getClinicSpecialistsAvailabilities', specialistId), 'GET /rest/v2/corporateSpecialist/availability/4'],
      [ask('profile/saveClinicSpecialistAvailability', { specialistId, payload: week }), 'POST /rest/v2/corporateSpecialist/availability/4', week],
      [ask('profile/getBillingLegals', { specialistId, specialistUUID: 'u' }), 'GET /rest/v2/specialist/billingLegals?specialistID=4'],
      [ask('profile/getBillingLegals', { specialistUUID: 'u' }), 'GET /rest/v2/specialist/billingLegals?specialistUUID=u'],
    ]
  },

  // Some of these actions take part of their input from the store and part from the payload, so
  // this group needs `commit` as well as `ask`.
  assessment: (ask, commit) => {
    // This is a finished query, with its question mark and with the slash of a/b already encoded.
    // The actions have to append it as it stands: encoding it once more would turn %2F into %252F.
    const param = '?campaign=a%2Fb'
    // `postAnswer` uses `userId` and `param` for the address and still sends the whole object as
    // the body, so both are expected there too. The empty `userId` stands for somebody who has no
    // id yet, and the path then ends in /save, without a further segment.
    const answer = { questionID: 1, userId: '', scaleID: 2, value: 3, finished: false, forceNew: true, param }
    // The counterpart with an id and without a campaign: the path becomes /save/7, and the empty
    // `param` must not leave a lone question mark behind.
    const later = { ...answer, userId: 7, param: '' }
    // `requestScaleInfo` and `requestScale` get no scale in their payload and read this one from
    // the store, so it must be set before they are dispatched. The space in it shows that the code
    // is encoded, as phq%209. `getHistory` is independent of it and takes its scale from the
    // payload.
    commit('assessment/setSelectedScale', 'phq 9')
    return [
      [ask('assessment/requestScales'), 'GET /api/assessment/scale/all'],
      [ask('assessment/requestScaleInfo', { param }), `GET /api/assessment/scale/phq%209${param}`],
      [ask('assessment/requestScale', { param }), `GET /api/assessment/scale/phq%209/questions${param}`],
      [ask('assessment/postAnswer', answer), `POST /api/assessment/respondent/save${param}`, answer],
      [ask('assessment/postAnswer', later), 'POST /api/assessment/respondent/save/7', later],
      [ask('assessment/requestResult', { userId: 7, param }), `GET /api/assessment/respondent/7/result${param}`],
      [ask('assessment/getScaleResultsActions', { modulePath: 'BLOG', path: '/canonical', data: [1] }), 'POST /api/v1/posts/canonical', [1]],
      [ask('assessment/exportResult', { respondentId: 7, data: { email: 'a@b.ro' } }), 'POST /api/assessment/respondent/7/send/pdf', { email: 'a@b.ro' }],
      [ask('assessment/getHistory', 'phq9'), 'GET /api/assessment/scale/history/phq9'],
      [ask('assessment/getCampaignDetails'), 'GET /api/assessment/campaign/user'],
    ]
  },

  // Most rows here address one specialist by the name in the profile's URL. The two actions that
  // ask for times use the numeric `profileId` instead, and their paths don't start with `page`.
  specialistProfile: (ask) => {
    const pemixUrl = 'ana pop'
    // Contains the method as well as the path, so a row just adds the ending. The name is written
    // in its encoded form, which means that a change of `pemixUrl` has to be repeated here by
    // hand.
    const page = 'GET /rest/v2/public/profile-page/ana%20pop'
    // The month has a start but no end, and the expected queries then contain the word null:
    // to=null for the slots and endDate=null for the provider's appointments. The same month is
    // thus sent under two pairs of names, `from` and `to` or `startDate` and `endDate`.
    const question = { profileId: 4, month: { start: 1 } }
    return [
      [ask('specialistProfile/getProfileModel', { pemixUrl }), `${page}/profile-model`],
      [ask('specialistProfile/getFirstApp', { pemixUrl }), `${page}/firstAppStartDate`],
      [ask('specialistProfile/getAvailabilitySlots', question), 'GET /rest/v2/public/availableSlots/4?from=1&to=null'],
      [ask('specialistProfile/getAllForProvider', question), 'GET /rest/v2/public/provider/allApps?id=4&startDate=1&endDate=null'],
      [ask('specialistProfile/loadPaidChatProducts', { pemixUrl, language: 'ro' }), `${page}/paidChatProducts?lang=ro`],
      [ask('specialistProfile/loadReviews', { pemixUrl }), `${page}/reviews?amount=-1`],
      [ask('specialistProfile/loadBlogPosts', { pemixUrl, amount: 2 }), `${page}/blogs?amount=2`],
      [ask('specialistProfile/loadVideos', { pemixUrl, amount: 3 }), `${page}/videos?amount=3`],
    ]
  },

  'pemixBlog, educationHub': (ask) => {
    // Spread into the payloads below, so that a row shows just what is special about it. The rows
    // for `getPosts` also show which filter wins: an author leads to the path with a query even if
    // a tag is given, and a tag comes before a category, so 'mind' doesn't appear in the second
    // row's path.
    const page = { page: 1, count: 9 }
    // The same page and count as path segments, followed by the sort order that applies when the
    // payload names none. It must be kept in step with `page`. The other defaults are spelled out
    // in the rows: skip/0 without a `skip`, and search/null without a search text.
    const list = 'page/1/count/9/sort/desc'
    return [
      [ask('pemixBlog/getPosts', { ...page, searchValue: 'a b' }), `GET /api/v1/posts/${list}/skip/0/search/a%20b`],
      [ask('pemixBlog/getPosts', { ...page, tagSlug: 'sleep', categorySlug: 'mind', skip: 1 }), `GET /api/v1/posts/tag/sleep/${list}/skip/1/search/null`],
      [ask('pemixBlog/getPosts', { ...page, tagSlug: 'sleep', author: 5 }), 'GET /api/v1/posts/query?page=1&count=9&sort=desc&skip=0&authorId=5'],
      [ask('pemixBlog/getBlogPost', { category: 'mind', slug: 'a/b' }), 'GET /api/v1/posts/category/mind/slug/a%2Fb'],
      [ask('pemixBlog/getBlogPost', { previewId: 3 }), 'GET /api/v1/posts/preview/3'],
      [ask('pemixBlog/getSimilarPosts', { ...page, categoryFilterSlug: 'a/b' }), `GET /api/v1/posts/category-filter/a%2Fb/${list}/search/null`],
      [ask('pemixBlog/getPostsBySpecialistId', { ...page, specialistId: 3 }), `GET /api/v1/posts/post/3/${list}`],
      [ask('pemixBlog/getPostCategories'), 'GET /api/v1/posts/categories'],
      [ask('pemixBlog/getPostCategoryFilters'), 'GET /api/v1/posts/category-filters'],
      [ask('pemixBlog/getAuthors'), 'GET /api/v1/posts/authors'],
    ]
  },

  // The rows cover the ways to choose whose products are listed. Without a company the path
  // contains 'pemix', with `companyCode` it goes through /clinic, and with `admin` it starts with
  // /admin/v1 and the company's code. For categories, a clinic wins over a company if both are
  // given, as in the row with 'c1' and 'x'.
  pemixProducts: (ask) => {
    // The base of one of two services in this group. Details, summaries, similar products and a
    // specialist's products are expected under /rest/v2/public/products, so those rows write out
    // their path.
    const store = '/rest/pemix-products'
    const page = { page: 2, count: 12 }
    // Has to match `page`. It doesn't include the sort order, because that differs: lists of
    // products are ordered by id, descending, but the products of a category by title, ascending.
    // `getAllProducts` uses neither constant, as it asks for a fixed first page of 400.
    const list = 'page/2/count/12'
    const category = { code: 'MIND', visibleHelpstore: true }
    return [
      [ask('pemixProducts/getProducts', page), `GET ${store}/v1/pemix/${list}/orderBy/id/desc`],
      [ask('pemixProducts/getProducts', { ...page, companyCode: 'dasolin' }), `GET ${store}/v1/clinic/dasolin/${list}/orderBy/id/desc`],
      [ask('pemixProducts/getProducts', { ...page, admin: true, company: 'acme' }), `GET ${store}/admin/v1/acme/${list}/orderBy/id/desc`],
      [ask('pemixProducts/getAllProducts'), `GET ${store}/admin/v1/page/1/count/400`],
      [ask('pemixProducts/getCategoriesForData', { clinic: 'c1', company: 'x' }), `GET ${store}/v1/categories/clinic/c1`],
      [ask('pemixProducts/getCategoriesForData', { admin: true, company: 'x' }), `GET ${store}/admin/v1/categories/company/x`],
      [ask('pemixProducts/getProductsForCategory', { ...page, slug: 'mind' }), `GET ${store}/v1/category/slug/mind/products/${list}/orderBy/title/asc`],
      [ask('pemixProducts/getProductCategoryCanonical', 'mind'), `GET ${store}/v1/category/canonical/mind`],
      [ask('pemixProducts/getProductDetails', { categorySlug: 'mind', slug: 'sleep' }), 'GET /rest/v2/public/products/category/mind/sleep'],
      [ask('pemixProducts/getSimilarProducts', { ...page, id: 4 }), `GET /rest/v2/public/products/company/pemix/related/4/${list}`],
      [ask('pemixProducts/getProductsForSpecialist', { specialistId: 3 }), 'GET /rest/v2/public/products/provider/3'],
      [ask('pemixProducts/getProductSummary', { uuid: 'u' }), 'GET /rest/v2/public/products/product/u/summary'],
      [ask('pemixProducts/getProductForTag', { ...page, tagSlug: 'sleep' }), `GET ${store}/v1/tag/sleep/${list}`],
      [ask('pemixProducts/saveProduct', { title: 'Sleep' }), `POST ${store}/admin/v1/product`, { title: 'Sleep' }],
      [ask('pemixProducts/saveCategory', category), `POST ${store}/admin/v1/category`, category],
    ]
  },

  'helpStoreSearch, socialLogin': (ask) => [
    [ask('helpStoreSearch/getSpecialists', { params: { page: 0, domain: 'PSY', rating: null } }), 'GET /api/helpstore/v1/specialists?page=0&domain=PSY'],
    [ask('socialLogin/getSettings', 'apple'), 'GET /api/v2/settings/apple'],
  ],

  // Several actions choose among paths by what the payload contains. `getCanBuy` prefers an
  // appointment to a domain, so 'PSY' is missing from the path of its first row, and the
  // specialist is used when neither is given. `bookingClientDetails` and `refreshBillingLines`
  // expect the same request one after the other: the second must send its own and not reuse the
  // first one's promise, which is still pending then.
  booking: (ask) => {
    const appId = 'a-1'
    // The slash in the name is there to check the encoding: it must arrive as %2F, or the start of
    // the slot would move to another position in the path. `createSlot` takes the same two values
    // under other names, `specialistUrl` and `slotStartDate`.
    const slot = { pemixUrl: 'ana/pop', slotStart: 1700 }
    // The address of the slot itself. `createSlot` requests exactly this, with GET, while the
    // details and the acceptance of the terms add an ending. `bookingTerms` is tested in both of
    // its forms: by appointment with an empty list, which sends a GET without a body, and by slot
    // with a list of terms, which posts that list.
    const slotPath = '/rest/v2/public/bookingWizard/slot/ana%2Fpop/1700'
    const wizard = '/rest/v2/public/bookingWizard'
    const details = { profileID: 3, productName: 'MONTH' }
    // `as const` keeps the literal types, here `false` instead of `boolean`, in case the action
    // accepts just certain values. The object is also the expected body, so the action may neither
    // add nor drop a field.
    const freeBooking = { uuid: appId, firstFree: false } as const
    // Without `as const`, 'PRSN' would widen to `string` and no longer fit a parameter that lists
    // the permitted methods.
    const companyBooking = { appointmentUUID: appId, billingMethod: 'PRSN' } as const
    return [
      [ask('booking/bookingSpecialistDetails', 'ana pop'), `GET ${wizard}/specialist/ana%20pop`],
      [ask('booking/getAppDetails', { appId }), `GET ${wizard}/app/a-1`],
      [ask('booking/getExtendedAppDetails', { appId }), `GET ${wizard}/appointment/a-1`],
      [ask('booking/getSlotDetails', slot), `GET ${slotPath}/details`],
      [ask('booking/createSlot', { specialistUrl: 'ana/pop', slotStartDate: 1700 }), `GET ${slotPath}`],
      [ask('booking/bookingClientDetails'), `GET ${wizard}/client/details`],
      [ask('booking/refreshBillingLines'), 'GET /rest/v2/public/bookingWizard/client/details'],
      [ask('booking/resendBookingEmail', appId), 'POST /rest/v2/client/resendOnBookingEmail', appId],
      [ask('booking/getCustomerDetails'), 'GET /rest/v2/client/personalInfo'],
      [ask('booking/getFreeMeetingUserDetails'), 'GET /rest/client/personalInfoSimple'],
      [ask('booking/saveBookingUserDetails', phone), 'POST /rest/client/personalInfoSimple', phone],
      [ask('booking/getBeneficiary'), 'GET /rest/client/beneficiary'],
      [ask('booking/saveBeneficiary', { ssn: '1' }), 'POST /rest/client/beneficiary', { ssn: '1' }],
      [ask('booking/getPaidChatDetails', { bookingPreview: true, details }), `POST ${wizard}/paidChat`, details],
      [ask('booking/getPaidChatDetails', { details }), 'POST /rest/v2/specialist/store/getPaidChatWizardDetails', details],
      [ask('booking/getPaidChatDetailsSummary', { saleID: 5 }), 'POST /rest/v2/clientDashboard/getPaidChatDetails', { saleID: 5 }],
      [ask('booking/getProductSummary', { orderId: 5 }), 'GET /rest/v2/store/order/5/product/details'],
      [ask('booking/getVoucherWizardDetails', { productName: 'V_500' }), 'POST /rest/v2/store/getWizardDetails', { productName: 'V_500' }],
      [ask('booking/getVouchersList'), 'GET /rest/v2/public/store/vouchers'],
      [ask('booking/getCanBuy', { domain: 'PSY', appId }), 'GET /rest/v2/client/company/canBuy/appointment/a-1'],
      [ask('booking/getCanBuy', { domain: 'PSY' }), 'GET /rest/v2/client/company/canBuy/domain/PSY'],
      [ask('booking/getCanBuy', { specId: 5 }), 'GET /rest/v2/client/company/canBuy/fromSpecialist/5'],
      [ask('booking/getPaymentMethods', 5), 'GET /rest/v2/payments/method/forSpec/5'],
      [ask('booking/getBraintreeClientAuthorization'), 'GET /rest/v2/payments/braintreeToken'],
      [ask('booking/bookingTerms', { appId, listOfTcs: [] }), 'GET /rest/v2/appointment/a-1/acceptBookingTerms'],
      [ask('booking/bookingTerms', { ...slot, listOfTcs: ['I agree'] }), `POST ${slotPath}/acceptBookingTerms`, ['I agree']],
      [ask('booking/paidChatTerms', 5), 'GET /rest/v2/specialist/store/acceptPaidChatTerms/5'],
      [ask('booking/bookings', form), 'POST /rest/bookings', { title: 'Hello' }],
      [ask('booking/completeFreeBooking', freeBooking), 'POST /rest/v2/appointment/action/bookFree', freeBooking],
      [ask('booking/corporateBook', companyBooking), 'POST /rest/v2/client/company/book', companyBooking],
    ]
  },

  // These requests are all GET, so what an action gets has to show up in the address. The row for
  // `getActivities` checks the encoding: the comma in the sort order becomes %2C and the ampersand
  // in A&B becomes %26, as it would otherwise start a new parameter.
  corporateAdmin: (ask) => {
    // Starts with the method, so that `articles` and the rows can extend it. `getCorporatePartner`
    // doesn't use it, since its path ends in corporate-partner-code, which is a different segment
    // and not a part below this one.
    const partner = 'GET /api/v1/b2bchannel/corporate-partner'
    const articles = `${partner}/google-analytics/articles`
    // The page 0 is chosen on purpose as an edge case: an action that leaves out falsy values
    // would drop it, and page=0 would be missing from the query.
    const page = { ...period, page: 0, size: 10, sort: 'views' }
    // Follows the order of the fields in `page`, with the dates first. `getAppointmentsData` and
    // `getAssessmentData` expect just the dates, because their grouping is a path segment:
    // 'domain' from the payload in the first, byDayOfWeek without any choice in the second.
    const pageQuery = `${periodQuery}&page=0&size=10&sort=views`
    return [
      [ask('corporateAdmin/getCorporatePartner'), 'GET /api/v1/b2bchannel/corporate-partner-code'],
      [ask('corporateAdmin/getOverviewData', { ...period, queryList: ['users'] }), `${partner}/google-analytics?${periodQuery}&titleKey=users`],
      [ask('corporateAdmin/getActivities', { page: 0, entriesPerPage: 10, activityType: 'A&B' }), `${partner}/jira-issues/0/10?sort=dueDate%2Cdesc&activity=A%26B`],
      [ask('corporateAdmin/getArticleCategories', page), `${articles}/category?${pageQuery}`],
      [ask('corporateAdmin/getPopularArticles', page), `${articles}?${pageQuery}`],
      [ask('corporateAdmin/getAvgTimeOnPage', period), `${articles}/pageviews/averageTimeOnPage?${periodQuery}`],
      [ask('corporateAdmin/getPageViews', period), `${articles}/pageviews?${periodQuery}`],
      [ask('corporateAdmin/getPageViewsPerSession', period), `${articles}/session/pageviews?${periodQuery}`],
      [ask('corporateAdmin/getAppointmentsData', { ...period, by: 'domain' }), `${partner}/appointments/domain?${periodQuery}`],
      [ask('corporateAdmin/getAssessmentData', period), `${partner}/assessments/byDayOfWeek?${periodQuery}`],
    ]
  },

  // Many actions have two rows, one for the platform's administrator and one with `clinicAdmin` or
  // the role 'clinic-admin'. The body stays the same, and the path moves below `clinic`. Some
  // actions change what they are given: `getSpecialists` adds the role 'PROV' to the filters,
  // `getAllInvoices` leaves `status` out of the body, and `getAppBalance` sends `uuid` under the
  // name appuuid.
  admin: (ask) => {
    // A body whose content doesn't matter, for actions that pass it on as it is. It is also the
    // expected body of `adminSendMessage`, so it has to equal the one field of `form`.
    const details = { title: 'Hello' }
    // Lies under /rest, while `clinic` lies under /rest/v2. `getProviders` is the exception to
    // watch: it is expected under /rest/v2/adminManagement, so its row writes the path out and
    // must not be shortened with this constant.
    const administration = '/rest/adminManagement'
    const clinic = '/rest/v2/corporateSpecialist'
    // Used for sending invoices and for the list of statuses. Refreshing a status goes to version
    // v2 of the same service, so that row has its full path.
    const invoices = '/api/e-factura/v1/invoice'
    const messages = '/api/engagement/v1/admin/messages'
    const uuid = 'a'
    // Serves as payload and as expected body. Only a context that names a kind of refund adds
    // something: 'SIMPLE_REFUND' expects `refundType` besides these two fields, while 'refund'
    // goes to the same path with the bare object.
    const refund = { uuid, message: 'm' }
    const engagement = { rule: 'r', name: 'n' }
    // `userRole` decides the path and must not be sent itself: 'admin' leads to
    // /rest/v2/admin/clinic/specialist/3, 'clinic-admin' to the same ending below `clinic`.
    const credits = { id: 3, userRole: 'admin' }
    return [
      [ask('admin/getAppointments', { filtersData: details }), `POST ${administration}/getAppointments`, details],
      [ask('admin/getAppointments', { clinicAdmin: true, filtersData: details }), `POST ${clinic}/loadAppointments`, details],
      [ask('admin/adminAddAppointment', { appDetails: details }), `POST ${administration}/addAppointment`, details],
      [ask('admin/adminAddAppointment', { clinicAdmin: true, appDetails: details }), `POST ${clinic}/addAppointment`, details],
      [ask('admin/setNewStartDate', { appUUID: 'a', payload: details }), 'POST /rest/v2/admin/appointment/a/setNewTime', details],
      [ask('admin/setNewStartDate', { clinicAdmin: true, appUUID: 'a', payload: details }), `POST ${clinic}/appointment/a/setNewTime`, details],
      [ask('admin/adminAppointmentsActions', { context: 'approve', uuid, approved: true }), `POST ${administration}/treatAppointmentWirePayment`, { uuid, approved: true }],
      [ask('admin/adminAppointmentsActions', { context: 'closeApp', ...refund }), `POST ${administration}/closeAppointment`, refund],
      [ask('admin/adminAppointmentsActions', { context: 'triggerReady', ...refund }), `POST ${administration}/restartReadyAppTimer`, refund],
      [ask('admin/adminAppointmentsActions', { context: 'refund', ...refund }), `POST ${administration}/refundAppointment`, refund],
      [ask('admin/adminAppointmentsActions', { context: 'SIMPLE_REFUND', ...refund }), `POST ${administration}/refundAppointment`, { ...refund, refundType: 'SIMPLE_REFUND' }],
      [ask('admin/adminAppointmentsActions', { context: 'acceptRefund', ...refund }), `POST ${administration}/acceptRefundAppointment`, refund],
      [ask('admin/reassignAppointment', details), 'POST /rest/v2/admin/reassignAppointment', details],
      [ask('admin/getSpecialists'), `POST ${administration}/getProviders`, { role: 'PROV' }],
      [ask('admin/getSpecialists', { filtersData: { name: 'Ana' }, simple: true }), `POST ${administration}/getProviders/simple`, { name: 'Ana', role: 'PROV' }],
      [ask('admin/adminGetSpecialists'), `POST ${administration}/getSpecialists`],
      [ask('admin/getProviders', details), 'POST /rest/v2/adminManagement/getProviders', details],
      [ask('admin/manageProvider', details), `POST ${administration}/manageProvider`, details],
      [ask('admin/getClinicSpecialists'), `GET ${clinic}/getProviders`],
      [ask('admin/getSpecialistsByDomain', 2), 'GET /rest/v2/admin/domains/2/specialists'],
      [ask('admin/getSpecialistsCredit', credits), 'GET /rest/v2/admin/clinic/specialist/3/credits'],
      [ask('admin/getSpecialistsCredit', { id: 3, userRole: 'clinic-admin' }), `GET ${clinic}/specialist/3/credits`],
      [ask('admin/getSpecialistsCashOutLimit', credits), 'GET /rest/v2/admin/clinic/specialist/3/cashOutLimit'],
      [ask('admin/getCashoutFee'), 'GET /rest/v2/user/details/cashOutFee'],
      [ask('admin/getCompanies'), 'GET /rest/v2/admin/company/all'],
      [ask('admin/getClinics'), 'GET /rest/v2/admin/clinics'],
      [ask('admin/getClinics', true), `GET ${clinic}/clinics`],
      [ask('admin/saveEnrollment', { userId: 7, enrollData: details }), 'POST /rest/v2/admin/signUpToClinic/7', details],
      [ask('admin/saveEnrollment', { email: 'a@b.ro', enrollData: details }), `POST ${clinic}/signUpToClinic/a%40b.ro`, details],
      [ask('admin/adminGetStatuses'), `GET ${administration}/userStatuses`],
      [ask('admin/adminSendMessageUsers'), 'GET /rest/thisIsOnlyForUS/getAllUsers'],
      [ask('admin/getAdminSendMessageSpecDomains'), 'POST /rest/public/call/getFilters'],
      [ask('admin/adminSendMessage', form), 'POST /rest/thisIsOnlyForUS/sendMassMessage', details],
      [ask('admin/getBlogPosts'), 'GET /api/v1/posts/get-all/basic'],
      [ask('admin/getSpecialistStore', details), `POST ${administration}/getSales`, details],
      [ask('admin/getAnalyticOrders', details), `POST ${administration}/getAnalyticOrders`, details],
      [ask('admin/getAppBalance', { username: 'a&b', specialist: 's', uuid }), 'GET /rest/credit/appBalance?username=a%26b&specialist=s&appuuid=a'],
      [ask('admin/getAllInvoices', { invoiceID: 5, status: 'PAID' }), `POST ${administration}/getAllInvoices`, { invoiceID: 5 }],
      [ask('admin/getAllInvoices', { clinicAdmin: true, invoiceID: 5 }), `POST ${clinic}/getAllInvoices`, { invoiceID: 5 }],
      [ask('admin/invoiceProductDetails', details), `POST ${administration}/getInvoiceProducts`, details],
      [ask('admin/generateInvoiceId', 5), `POST ${administration}/invoice/5/generateInvoiceId`],
      [ask('admin/addInvoicePaymentDetails', { type: 'CashOut', payload: details }), 'POST /rest/referral/cashOut/payment', details],
      [ask('admin/addInvoicePaymentDetails', { type: 'Other', payload: details }), `POST ${administration}/savePaymentDetails`, details],
      [ask('admin/getPemixBanks'), `POST ${administration}/getPemixBanks`],
      [ask('admin/getEinvoiceAuthStatus'), 'GET /api/e-factura/v1/oauth/status/details'],
      [ask('admin/getEinvoicesStatuses'), `GET ${invoices}/info/statuses`],
      [ask('admin/sendEinvoice', { invoiceID: 5 }), `GET ${invoices}/send/q2s/5`],
      [ask('admin/sendEinvoice', { context: 'store', productType: 'VOUCHER', invoiceID: 5 }), `GET ${invoices}/send/q2c/voucher/5`],
      [ask('admin/sendEinvoice', { context: 'store', productType: 'PACK', invoiceID: 5 }), `GET ${invoices}/send/q2s/shop/id/5`],
      [ask('admin/sendEinvoiceProvider', { context: 'p2c', id: 5 }), `GET ${invoices}/send/p2c/uuid/5/`],
      [ask('admin/sendEinvoiceProvider', { context: 'p2c', id: 5, reverse: true }), `GET ${invoices}/send/p2c/uuid/5/refund`],
      [ask('admin/sendEinvoiceProviderShop', { context: 'p2c', id: 5 }), `GET ${invoices}/send/p2c/shop/5`],
      [ask('admin/sendEinvoiceS2q', 5), `GET ${invoices}/send/s2q/5`],
      [ask('admin/refreshEinvoiceStatus', 5), 'POST /api/e-factura/v2/invoice/info/5/refresh'],
      [ask('admin/getEngagementCompanyList'), `GET ${messages}/companies`],
      [ask('admin/getAllEngagementMessages'), `GET ${messages}/all`],
      [ask('admin/getEngagementMessageDetails', 5), `GET ${messages}/details/5`],
      [ask('admin/getEngagementCompanySchedule', 5), `GET ${messages}/schedule/5`],
      [ask('admin/getEngagementMessageScheduleTypeCodes'), `GET ${messages}/schedule-types`],
      [ask('admin/getEngagementSegments'), 'GET /api/engagement/v1/admin/user/segment/all'],
      [ask('admin/getEngagementUserTypes'), 'GET /api/engagement/v1/admin/user/type/all'],
      [ask('admin/getEngagementMessageFlow'), `GET ${messages}/flow/all`],
      [ask('admin/addEngagementMessage', engagement), `POST ${messages}/save`, engagement],
      [ask('admin/addEngagementCompany', details), `POST ${messages}/company`, details],
      [ask('admin/addEngagementMessageToSchedule', details), `POST ${messages}/schedule`, details],
    ]
  },
}

const { answer, signIn } = useLocalBackend()

// Gives each test the same language and no texts to begin with. `void` discards the return value,
// because Vitest would call a function returned from `beforeEach` as a clean-up after the test.
beforeEach(() => void useTexts({}, 'ro'))

// `Object.entries` yields pairs, which `it.each` spreads over the two parameters. The group's name
// fills the %s in the title and isn't needed in the body.
it.each(Object.entries(requests))('%s: each action sends the right request', async (_, ask) => {
  // Has to be finished before the recording starts. A request sent by signing in would otherwise
  // be the first entry of `asked` and shift all the others against their rows.
  await signIn('client')
  // `asked` is filled while the actions run, so it is still empty here and is read after the
  // group's function has returned.
  const asked = answerRequests({}, answer)
  // A new store for each group keeps state that one group has committed, such as the selected
  // scale, from reaching the next.
  const store = createStore()
  // Code that reaches the store through `getStore`, and not through an action's context, has to
  // find this test's store, so this comes before the first dispatch.
  setStore(store)

  // Both methods are handed over without their store and have to work as plain functions. When
  // this line is done, the actions have been started, but none of their replies has been waited
  // for.
  const rows = ask(store.dispatch, store.commit)
  // Runs without an `await` in between, so an action passes just if it sends its request at once
  // and not after waiting for something else. A row such as `[promise, 'GET /Auth/user/roles']` is
  // reduced to the request and undefined. `toEqual` ignores properties that are undefined: for
  // 'approve' the body built by `appointmentBody` has an undefined `message`, and the row may
  // leave it out.
  expect(asked.map(({ request, body }) => [request, body])).toEqual(
    rows.map(([, request, body]) => [request, body]),
  )
  // Waits for the outstanding replies, so that they don't arrive during the next group's test.
  // `allSettled` also accepts rejected promises: an action may fail on the reply it gets here, and
  // that doesn't matter, since the test is about what was sent. `Promise.all` would fail the test
  // at the first rejection.
  await Promise.allSettled(rows.map(([reply]) => reply))
})
