/*
 * Checks which menu entries and which main button an appointment row gets for a role, a status and
 * some flags. The tables call the rules directly and compare the actions in their order, so moving
 * a menu line can break them too. One test mounts the real menu instead, since the health record
 * entry also depends on a reply from the server.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { createStore } from '@/store'
import type { Appointment } from '@/types/appointment'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import AppointmentButtons from './AppointmentButtons.vue'
import { buttonOf, menuOf, forRole, type AppointmentForRole } from './rowRules'

/**
 * The role flags are set first and `more` is spread last, so a case can override any field,
 * including the session type "Online".
 */
const row = (role: string, status: string, more: Partial<AppointmentForRole> = {}) => ({
  ...forRole(role, { id: 'a1', sd: 0, ed: 0, status, sessionTypeCode: 'Online' } as Appointment),
  ...more,
})
/**
 * `canEnterOfflineDetails` opens the notes and documents, while the type "Offline" brings in the
 * validation code and removes the export.
 */
const office = { sessionTypeCode: 'Offline', canEnterOfflineDetails: true } as const
const withClient = { consumerID: 1, customer: 'Maya' }
const papers = 'teamNotes privateNotes documents'

// prettier-ignore
it.each<[role: string, status: string, more: Partial<AppointmentForRole>, entries: string]>([
  ['cust', 'BOOKED', { canBeConverted: true }, 'changeSessionType audit showMessagesModal'],
  ['cust', 'BOOKED', { canBeRescheduled: true }, 'details audit details showMessagesModal'],
  ['cust', 'BOOKED', { free: true }, 'details audit cancelApp showMessagesModal'],
  ['cust', 'READY', { canBeConverted: true }, 'details audit exportApp showMessagesModal'],
  ['cust', 'READY', { ...office, canBeConverted: true }, `changeSessionType audit regenerateOfflineToken ${papers} showMessagesModal`],
  ['cust', 'NEW TIME PROPOSED', {}, 'audit showMessagesModal'],
  ['cust', 'WAITING', { isMedical: true }, 'details audit showMessagesModal'],
  ['cust', 'REFUNDED', { canBeRated: true }, `details audit ${papers} exportApp - rateApp showMessagesModal`],
  ['cust', 'STARTED', { canSeeOnlineDetails: true, isMedical: true }, 'details audit teamNotes privateNotes medicalInfo documents showMessagesModal'],
  ['prov', 'WAITING', {}, 'details audit deleteApp'],
  ['prov', 'BOOKED', withClient, 'details audit customerInfo cancelApp showMessagesModal'],
  ['prov', 'BOOKED', { free: true }, 'details audit'],
  ['prov', 'BOOKED', { hasChildren: true }, 'details audit'],
  ['prov', 'FINISHED', office, `details audit validateOfflineSession ${papers}`],
  ['prov', 'PAID', {}, 'details audit - requestReview tagApp'],
  ['prov', 'CLOSED', { alreadyReviewed: true }, 'details audit exportApp - tagApp'],
  ['prov', 'REFUNDED', {}, `details audit ${papers} exportApp requestReview`],
  ['prov', 'close request accepted', { canSeeOnlineDetails: true }, `details audit ${papers} exportApp`],
])('the menu for the role "%s", the status "%s" and %j', (role, status, more, entries) => {
  // Separators have no `does` and appear as "-". The action "details" can occur twice, because
  // rescheduling opens the same dialog.
  expect(menuOf(row(role, status, more)).map(({ does = '-' }) => does).join(' ')).toBe(entries)
})

it.each([
  [true, true],
  [new TypeError('offline'), false],
])(
  'a doctor’s menu has the health record from the start, and after the reply "%s": %s',
  async (reply, has) => {
    const isMedical = laterReply()
    answerRequests({ 'GET /rest/v2/appointment/a1/isMedical': isMedical.reply })
    const store = createStore()
    store.state.userInfo.specialistMedicalDomain = true
    // With the status "REFUNDED" the papers are shown without further flags, so only `isMedical`
    // decides about the health record.
    const props = { userRole: 'prov', selectedApp: row('prov', 'REFUNDED') }
    const menu = await mountApp(AppointmentButtons, { store, props })
    expect(menu.text()).toContain('Health Record')

    isMedical.arrive(reply)
    await flushPromises()
    // A failed request counts as "not medical", so the entry that was shown at first disappears
    // again.
    expect(menu.text().includes('Health Record')).toBe(has)
  },
)

it.each<[role: string, status: string, more: Record<string, unknown>, button?: string]>([
  ['cust', 'READY', { sessionTypeCode: 'Instant_Offline' }, 'join'],
  ['prov', 'BOOKED', { sessionTypeCode: 'Both' }, 'joinLater'],
  ['prov', 'READY', { sessionTypeCode: 'OFFLINE' }, undefined],
  ['cust', 'STARTED', { event: 'AUTO ENDED' }, undefined],
  ['cust', 'TERMS ACCEPTED', { canBeBooked: true }, 'book'],
  ['prov', 'WAITING', { canBeBooked: true }, undefined],
  ['prov', 'NEW TIME PROPOSED', {}, 'answerProposal'],
  ['cust', 'NEW TIME PROPOSED', { personalStatus: true }, undefined],
])('the button for the role "%s", the status "%s" and %j is %s', (role, status, more, button) => {
  // Only the type "offline", in any case of letters, rules out a video call, so "Instant_Offline"
  // can still be joined. The event "AUTO ENDED" rules it out too, even if the status is still
  // "STARTED".
  expect(buttonOf(row(role, status, more))).toBe(button)
})
