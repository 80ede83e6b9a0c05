import { beforeEach } from 'vitest'
import { useTexts } from '../../tests/support/core'
import { checkRequests } from '../../tests/support/storeRequests'

beforeEach(() => void useTexts({}, 'ro'))

checkRequests([
  [
    (s) => s.dispatch('userInfo/getNewApps', 'prov'),
    'GET /rest/v2/appointment/info/prov/nextRelevantAppointments',
  ],
  [(s) => s.dispatch('userInfo/updateOnboarding', 'cust'), 'GET /rest/account/cust/onboard'],
  [
    (s) => s.dispatch('userInfo/adminGetSpecialistsDetails', { id: 4 }),
    'GET /rest/adminManagement/loadSpecialistDetails/4',
  ],
  [
    (s) => s.dispatch('userInfo/adminGetSpecialistsDetails', { id: 4, clinicAdmin: true }),
    'GET /rest/v2/corporateSpecialist/loadSpecialistDetails/4',
  ],
  [
    (s) => s.dispatch('userCredits/getUserCredits', { priceToPay: 150 }),
    'GET /rest/v2/user/details/credits?price=150',
  ],
  [(s) => s.dispatch('userCredits/addVoucher', '../a b'), 'GET /rest/v2/account/useVoucher/..%2Fa%20b'],
  [
    (s) => s.dispatch('settings/getGoogleMapsAPiKey'),
    'POST /rest/v2/public/getSettings',
    ['GoogleMapsAPIKey'],
  ],
  [(s) => s.dispatch('catalogs/getCountries'), 'POST /rest/v2/user/details/getCatalogsAsDDL', ['Country']],
  [
    (s) => s.dispatch('catalogs/getCities', 'CJ'),
    'POST /rest/v2/user/details/getFilteredDDL',
    { catalog: 'City', filterColumn: 'county.code', filterValue: 'CJ' },
  ],
  [(s) => s.dispatch('catalogs/getReviews'), 'GET /rest/v2/public/reviews?language=RO'],
  [
    (s) => s.dispatch('termsAndConditions/getTermsAndConditions', { langCode: 'ro', type: 'CLIENT' }),
    'POST /rest/v2/public/getTranslatedTermsAndConditions',
    { code: 'ro', name: 'CLIENT' },
  ],
  [
    (s) => s.dispatch('proactiveSearch/getDomainAreas', { lang: 'ro', matching: true }),
    'GET /rest/v2/public/domainAreas?lang=ro&matching=true',
  ],
  [
    (s) => s.dispatch('proactiveSearch/getDomainAreas', { lang: 'ro', matching: false }),
    'GET /rest/v2/public/domainAreas?lang=ro',
  ],
  [(s) => s.dispatch('proactiveSearch/getDomainSpecialities', 9), 'GET /rest/v2/public/specialties/9'],
  [
    (s) => s.dispatch('automatedMatching/getQuestions', { domainId: 2, languageCode: 'RO' }),
    'GET /rest/v2/public/match/questions/2/RO',
  ],
  [
    (s) => s.dispatch('symptomMatching/saveAnswer', { AGE: 30 }),
    'POST /api/symptomChecker-service/symptom_checker/saveAnswer',
    { AGE: 30 },
  ],
])
