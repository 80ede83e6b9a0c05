/*
 * Checks how replies reach the profile's state: in the shape that the settings tabs read, and only
 * the newest one when two requests for the same field overlap. `answerRequests` maps a method and
 * path to a reply, and `laterReply` holds one back until `arrive` is called.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('turns the back end’s replies into lists for the tabs of the profile settings', async () => {
  // The three replies differ in shape: links in one text, a list inside `obj`, and an empty text
  // for no billing entities.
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

it('ignores a late reply about the specialist whom a clinic opened before', async () => {
  const first = laterReply()
  answerRequests({
    'GET /rest/v2/corporateSpecialist/availability/1': first.reply,
    'GET /rest/v2/corporateSpecialist/availability/2': { meetingDuration: 50 },
  })
  const earlier = store.dispatch('profile/getClinicSpecialistsAvailabilities', 1)
  // The reply for specialist 2 is in the store before that for specialist 1 arrives, so 50 must
  // stay and the late 30 be dropped.
  await store.dispatch('profile/getClinicSpecialistsAvailabilities', 2)
  first.arrive({ meetingDuration: 30 })
  await earlier
  expect(store.state.profile.availability).toEqual({ meetingDuration: 50 })
})
