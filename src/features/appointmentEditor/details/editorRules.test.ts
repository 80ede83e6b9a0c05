/*
 * Pins the editor's rules in three tables: the buttons a role gets for an appointment, the notice
 * that stops a save, and the client that a save sends. The rows call the functions directly,
 * without mounting a component. In the second table, each row starts from a draft that can be
 * saved and changes a few fields, so its notice comes from those fields.
 */
import { expect, it } from 'vitest'
import type { Appointment } from '@/types/appointment'
import type { ProfileSettings } from '@/types/user'
import { newDraft, saveBodyOf, type Draft } from './draft'
import { editorMode } from './editorMode'
import { findSaveProblem } from './saveChecks'

const proposed = 'NEW TIME PROPOSED'

// An empty string means that there are no buttons. Since the actions are joined, their order is
// checked too.
it.each<[role: string, opened: Partial<Appointment> | undefined, actions: string]>([
  ['prov', undefined, 'SAVE'],
  ['prov', { status: 'WAITING', canBeEdited: true }, 'SAVE'],
  ['prov', { status: 'CLOSED', canBeEdited: false }, ''],
  ['prov', { status: proposed, canBeEdited: false }, 'APPROVE RESCHEDULE'],
  ['cust', { status: proposed }, 'REJECT APPROVE RESCHEDULE'],
  ['cust', { status: proposed, personalStatus: true }, ''],
  ['cust', { status: 'BOOKED', canBeRescheduled: true }, 'RESCHEDULE'],
  ['cust', { status: 'BOOKED' }, ''],
  ['cust', { status: 'TERMS ACCEPTED' }, 'BOOK'],
  ['cust', { status: 'BOOKING IN PROGRESS', canBeBooked: false }, ''],
])('shows a "%s" user the appointment %j with the buttons "%s"', (role, opened, actions) => {
  expect(editorMode(role, opened).actions.join(' ')).toBe(actions)
})

const complete = {
  title: 'Talk',
  sessionTypeCode: 'online',
  billingLegal: 1,
  serviceType: 'FFS',
  currencyCode: 'RON',
}
const limits = { isPremium: false, appMinDuration: 15, appMaxDuration: 90, canSetOfflineMeeting: false }
/**
 * Takes the translator's place: `appointments.mandatoryAppTitle` becomes `mandatoryAppTitle`, so
 * the rows don't depend on translated texts.
 */
const lastWord = (key: string) => key.split('.').at(-1)!

// Rows that break two rules pin the order of the checks: with a blank title and the duration
// 00:00, the title is reported. The maximum itself is allowed, so with 90 minutes, 01:30 passes
// and 01:31 doesn't.
it.each<[Partial<Draft>, string | undefined, ProfileSettings?, number?]>([
  [{}, undefined],
  [{ serviceType: null, title: '' }, 'alertCompleteAllMandatory'],
  [{ serviceType: null, currencyCode: null, free: true }, undefined],
  [{ sessionTypeCode: 'both', title: '' }, 'mandatoryLocation'],
  [{ title: ' ', duration: '00:00' }, 'mandatoryAppTitle'],
  [{ duration: '00:00' }, 'durationGreaterThan0'],
  [{ duration: '01:30' }, undefined],
  [{ duration: '01:31' }, 'premiumAccNeededForBiggerApp 1 hours 30 minutes'],
  [{ duration: '02:30' }, 'premiumAccNeededForBiggerApp 2 hours', { appMaxDuration: 120 }],
  [{ duration: '02:30' }, undefined, { isPremium: true }],
  [{ duration: '00:10' }, 'minimumAppDurationMessage'],
  [{ free: true }, 'youNeedMoreFreeMeetings. getMoreFreeApps', {}, -1],
  [{ privateMeeting: true }, 'chooseCustomerForPrivateMeeting'],
  [{ currencyCode: null }, 'chooseCurrency'],
])('checks a draft with %j and returns the notice "%s"', (fields, text, settings = {}, left = 0) => {
  const draft = { ...newDraft(), ...complete, ...fields }
  expect(findSaveProblem(draft, { ...limits, ...settings }, left, lastWord)?.text).toBe(text)
})

it.each([
  [true, 'u-7'],
  [false, null],
])('a meeting that is private (%s) is saved for the client %s', (privateMeeting, uuidConsumer) => {
  // Both rows have a client in the draft, so the null comes from `privateMeeting` alone.
  const draft = { ...newDraft(), consumerUUID: 'u-7', privateMeeting }
  expect(saveBodyOf(draft)).toMatchObject({ uuidConsumer })
})
