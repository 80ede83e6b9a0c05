import { beforeEach, describe, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { checkRequests } from '../../../tests/support/storeRequests'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

describe('requests', () => {
  const specialistId = 4
  const data = { appTitle: 'Hello' }
  checkRequests([
    [
      (s) => s.dispatch('profile/getPersonalTabData', { specialistId }),
      'GET /rest/v2/client/personalInfo?specialistID=4',
    ],
    [(s) => s.dispatch('profile/getProfessionalTabData'), 'GET /rest/v2/specWizard/professional'],
    [
      (s) => s.dispatch('profile/savePersonalTabData', { specialistId, data: { name: 'Ana' } }),
      'POST /rest/v2/client/saveTabPersonal?specialistID=4',
      { name: 'Ana' },
    ],
    [
      (s) => s.dispatch('profile/getDocumentsTabData', { isCustomer: true, specialistId }),
      'GET /rest/v2/client/loadDocumentsTab',
    ],
    [
      (s) => s.dispatch('profile/getDocumentsTabData', { specialistId }),
      'GET /rest/specWizard/loadDocumentsTab?specialistID=4',
    ],
    [
      (s) => s.dispatch('profile/saveClinicSpecialistAvailability', { specialistId, payload: data as never }),
      'POST /rest/v2/corporateSpecialist/availability/4',
      data,
    ],
    [
      (s) => s.dispatch('profile/getBillingLegals', { specialistId, specialistUUID: 'u' }),
      'GET /rest/v2/specialist/billingLegals?specialistID=4',
    ],
    [
      (s) => s.dispatch('profile/getBillingLegals', { specialistUUID: 'u' }),
      'GET /rest/v2/specialist/billingLegals?specialistUUID=u',
    ],
  ])
})

it('unpacks what arrives packed', async () => {
  answerRequests({
    'GET /rest/v2/specWizard/personal': { description: 'Hi', videos: 'https://a.example,https://b.example' },
    'GET /rest/specWizard/loadDocumentsTab': { obj: [{ id: 1 }] },
    'GET /rest/v2/specialist/billingLegals': '',
  })
  await store.dispatch('profile/getAboutTabData')
  await store.dispatch('profile/getDocumentsTabData')
  await store.dispatch('profile/getBillingLegals')
  expect(store.state.profile).toMatchObject({
    aboutTabData: {
      description: 'Hi',
      videos: [
        { value: 'https://a.example', hasError: false },
        { value: 'https://b.example', hasError: false },
      ],
    },
    documentsTabData: [{ id: 1 }],
    billingLegals: [],
  })
  store.commit('profile/resetTabsData')
  expect(store.state.profile).toMatchObject({ aboutTabData: { videos: [] }, documentsTabData: [] })
})
