/*
 * Mounts the appointment editor and the instant session dialog against prepared replies, works
 * them through taps and typed values, and checks the requests and the text on the page.
 * `openEditor` mounts the editor with default replies, which a test overrides as it needs, and
 * `saved()` then returns the bodies that were sent. The test of lost replies needs appointments
 * that are really stored, so it goes through the local back end instead. Elements are looked up
 * from the body of the document, as a dialog can render outside the mounted component.
 */
import { DOMWrapper, flushPromises, type VueWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { useLocalBackend } from '../../../tests/support/backend'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { hasUnsavedChanges } from '@/core/navigation/leaving'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { notify } from '@/core/notices/notify'
import QPemixAppDuration from '@/design-system/controls/QPemixAppDuration.vue'
import QPemixDatetime from '@/design-system/controls/QPemixDatetime.vue'
import QPemixSelectLegacy from '@/design-system/controls/QPemixSelectLegacy.vue'
import { splashScreen } from '@/plugins/splashScreen'
import { createStore } from '@/store'
import DialogAppointmentDetails from './details/DialogAppointmentDetails.vue'
import InstantSession from './InstantSession.vue'

const backend = useLocalBackend()
const settingsPath = 'GET /rest/v2/provider/settings/settingsWithoutClients'
const settings = {
  profileID: 1,
  appTitle: 'Consultation',
  appDuration: 45,
  defaultPrice: 200,
  currency: 'RON',
  currencies: [{ code: 'RON', name: 'RON', minValue: 50 }],
  sessionType: 'Online',
  freeMeets: 0,
}
const service = (code: string) => ({ code, name: 'generic.ok' })
/**
 * Months count from 0, so this is 6 May 2031 at 10:00 local time. It has to lie in the future,
 * because the notice for a past appointment differs.
 */
const start = new Date(2031, 4, 6, 10).getTime()
const minute = 60_000

const page = new DOMWrapper(document.body)
const field = (label: string) => page.get<HTMLInputElement>(`input[aria-label="${label}"]`)
const pickDuration = (dialog: VueWrapper, duration: string) =>
  dialog.getComponent(QPemixAppDuration).setValue(duration)

/**
 * The clicks follow each other without a wait, so two taps both land before a reply is handled.
 * That is how the tests imitate an impatient double tap.
 */
async function tap(selector: string, times = 1) {
  for (let count = 0; count < times; count++) void page.get(selector).trigger('click')
  await flushPromises()
}
const save = (times?: number) => tap('[data-tst-field=SAVE]', times)

async function openEditor(props = {}, replies = {}, store = createStore()) {
  const asked = answerRequests({
    [settingsPath]: settings,
    'GET /rest/v2/specialist/billingLegals': [
      { id: 1, name: 'Practice', serviceTypes: [service('FFS')] },
      { id: 2, name: 'Clinic', serviceTypes: [service('FFSUB')] },
    ],
    'GET /rest/v2/specialist/clients/simple': [],
    'GET /rest/v2/specialist/canOneToMany': true,
    '*': {},
    ...replies,
  })
  const dialog = await mountApp(DialogAppointmentDetails, {
    props: { userRole: 'prov', calendarStart: new Date(start), ...props },
    plugins: [pemixRoute],
    store,
  })
  return { dialog, asked, saved: () => asked.flatMap(({ body }) => body ?? []) }
}

it('saves the defaults from the settings once, even if the list of clients is still loading', async () => {
  const { saved } = await openEditor(
    { predefinedCustomer: 'u-7' },
    { 'GET /rest/v2/specialist/clients/simple': laterReply().reply },
  )
  await save(2)
  // One body for two taps. The end is 10:45, from the 45 minutes in the settings, and the first
  // entry of the billing list supplies `billingLegal` and `serviceType`. `toEqual` ignores
  // undefined keys, so `description` and `participantsNo` needn't be listed.
  expect(saved()).toEqual([
    {
      id: 0,
      uuidConsumer: 'u-7',
      title: 'Consultation',
      isFree: false,
      price: 200,
      currencyCode: 'RON',
      sessionType: 'online',
      sdate: start,
      edate: start + 45 * minute,
      billingLegal: 1,
      serviceType: 'FFS',
      duration: 0,
      runningAppID: 0,
      idProvider: null,
      uuidProvider: '',
    },
  ])
})

const group = {
  id: 'a1',
  title: 'Talk',
  status: 'WAITING',
  sessionTypeCode: 'Online',
  free: true,
  isOne2many: true,
  participants: 5,
  sd: start,
  ed: start + 60 * minute,
}
it.each([
  ['without a client', {}, 'Saved. Clients can now book this time.'],
  ['for one client', { predefinedCustomer: 'u-7' }, "Saved. Waiting for the client's answer"],
  ['for a group', { openedApp: group }, 'Saved'],
  ['in the past', { calendarStart: new Date(2020, 4, 6) }, 'Saved'],
])('once an appointment %s is saved, the notice says whether clients can book it', async (_, props, end) => {
  const told = vi.spyOn(notify, 'success')
  await openEditor(props)
  await save()
  // Only the end is compared. "Saved" still tells the cases apart, because the longer notices end
  // in other words.
  expect(told.mock.lastCall?.[0].text?.endsWith(end)).toBe(true)
})

it('uses the default values for fields of an opened appointment that are null', async () => {
  const openedApp = {
    id: 'a-1',
    title: 'Talk',
    sd: start,
    ed: start + 50 * minute,
    sessionTypeCode: 'Online',
  }
  const { asked } = await openEditor({
    openedApp: { ...openedApp, status: 'WAITING', specialist: null, isOne2many: null, participants: null },
  })
  expect(asked.map(({ request }) => request)).toContain('GET /rest/v2/specialist/billingLegals')
  // `draftOf` leaves out the null `participants`, so the 2 of `newDraft` appears as soon as the
  // meeting is for a group.
  await tap('[aria-label="Multiple participants"]')
  expect(field('Participants').element.value).toBe('2')
})

it('keeps what was typed before the settings arrived', async () => {
  const late = laterReply()
  const { dialog, saved } = await openEditor({}, { [settingsPath]: late.reply })
  await field('Title').setValue('Sleep')
  await field('Price').setValue('90')
  await pickDuration(dialog, '01:15')
  late.arrive(settings)
  await flushPromises()
  await save()
  // The typed values win over the late settings: 01:15 gives 75 minutes instead of 45. The
  // currency was not touched, so it still comes from the settings.
  expect(saved()).toMatchObject([
    { title: 'Sleep', price: 90, edate: start + 75 * minute, currencyCode: 'RON' },
  ])
})

it('allows an appointment at the office once the specialist has added its address', async () => {
  const store = createStore()
  const atOffice = { ...settings, sessionType: 'Offline' }
  // The store starts with settings that rule out the office. The saved type shows that the editor
  // goes by the fresh reply.
  store.commit('userInfo/updateProfileSettingsWithoutClients', { ...atOffice, canSetOfflineMeeting: false })
  const { saved } = await openEditor(
    {},
    { [settingsPath]: { ...atOffice, canSetOfflineMeeting: true } },
    store,
  )
  await save()
  expect(saved()).toMatchObject([{ sessionType: 'offline' }])
})

it('asks before typed text is lost, but not once it was saved', async () => {
  await openEditor()
  expect(hasUnsavedChanges()).toBe(false)
  await field('Title').setValue('Sleep')
  expect(hasUnsavedChanges()).toBe(true)
  await tap('[data-tst=CREATE_ANOTHER]')
  await save()
  expect(hasUnsavedChanges()).toBe(false)
})

it.each([
  ['SAVE', {}, 1],
  ['APPROVE', { openedApp: { status: 'NEW TIME PROPOSED', sd: start, ed: start + 60 * minute } }, 0],
])('while "%s" is sent, %j, a tap on the cross leaves %d dialogs open', async (action, props, open) => {
  // This reply never arrives, so the save is still under way when the cross is tapped, and the
  // dialog has to stay.
  await openEditor(props, { 'POST /rest/v2/appointment/action/addUpdate': laterReply().reply })
  await tap(`[data-tst-field=${action}]`)
  await tap('.pemix-modal [aria-label=Close]')
  await vi.waitFor(() => expect(page.findAll('.pemix-modal')).toHaveLength(open))
})

it('"Approve" is disabled while the fields show another time than the proposed one', async () => {
  const openedApp = { id: 'a1', status: 'NEW TIME PROPOSED', sd: start, ed: start + 60 * minute }
  const { dialog } = await openEditor({ openedApp })
  const canApprove = async (time: number) => {
    await dialog.getComponent(QPemixDatetime).setValue(new Date(time))
    return !page.get<HTMLButtonElement>('[data-tst-field=APPROVE]').element.disabled
  }
  expect([await canApprove(start + minute), await canApprove(start)]).toEqual([false, true])
})

it.each([
  ['doesn’t send the appointment again if it was stored', [0]],
  ['sends the appointment again if only different ones were stored', [0, 0]],
])('a second save after a lost reply %s', async (_, ids) => {
  await backend.signIn('specialist')
  // Each entry changes the stored appointment in one respect. A copy altered like this must not
  // pass for the appointment that the user tried to save.
  const differences = [
    { sd: start - minute },
    { ed: start + 90 * minute },
    { title: 'Sleep' },
    { desc: 'By phone' },
    { price: 150 },
    { free: true },
    { currencyCode: 'EUR' },
    { sessionTypeCode: 'Offline' },
    { consumerUUID: 'u-7' },
    { serviceType: 'FFSUB' },
    { isOne2many: true, participants: 5 },
    { canBeEdited: false },
  ]
  const losses = [new TypeError('offline')]
  const asked = answerRequests({}, async (request) => {
    // The back end answers before the error is thrown, so the appointment is stored and just its
    // reply is lost. `losses` holds a single error, so a second save would get through.
    const reply = await backend.answer(request)
    if (request.url.endsWith('addUpdate') && losses.length) throw losses.pop()
    if (!request.url.endsWith('getAllAppointments')) return reply
    const [stored] = await reply.json()
    const others = differences.map((difference) => ({ ...stored, ...difference }))
    // With one expected id, the true match comes last, behind twelve near matches. With two ids it
    // is left out, so the editor finds nothing equal and has to send again.
    return Response.json(ids.length === 1 ? [...others, stored] : others)
  })
  const props = { userRole: 'prov', calendarStart: new Date(start) }
  const dialog = await mountApp(DialogAppointmentDetails, { props, plugins: [pemixRoute] })
  await vi.waitFor(() => expect(field('Title').element.value).not.toBe(''))
  await save()
  // An empty list shows that the first save has reached the back end and lost its reply, so the
  // next tap is a true second attempt.
  await vi.waitFor(() => expect(losses).toEqual([]))
  await flushPromises()
  await save()
  const saves = () => asked.filter(({ request }) => request.endsWith('addUpdate'))
  if (ids.length === 1) await vi.waitFor(() => expect(dialog.emitted('saved')).toHaveLength(1))
  await vi.waitFor(() => expect(saves().map(({ body }) => (body as { id: number }).id)).toEqual(ids))
})

// A title of spaces counts as none, and a private meeting needs a client. Neither case may send a
// request body.
it.each([
  ['a title', 'Title', () => field('Title').setValue(' ')],
  ['a client', 'Select existing customer', () => tap('[aria-label="Private meeting"]')],
])('refuses an appointment without %s, and focuses that field', async (_missing, label, leaveOut) => {
  Element.prototype.scrollIntoView = () => {}
  const { saved } = await openEditor()
  await leaveOut()
  await save()
  expect(saved()).toEqual([])
  expect(document.activeElement?.closest('.q-field--error')?.textContent).toContain(label)
})

// The settings have a default price of 200 and a minimum of 50: 149,50 loses its fraction, 1 rises
// to the minimum, and an emptied field returns to the default.
it.each([
  ['149,50', '149'],
  ['1', '50'],
  ['', '200'],
])('changes the price "%s" to %s when the field loses focus', async (typed, left) => {
  await openEditor()
  await field('Price').trigger('focusin')
  await field('Price').setValue(typed)
  await field('Price').trigger('focusout')
  await vi.waitFor(() => expect(field('Price').element.value).toBe(left))
})

it('shows the price of a free appointment that becomes a paid one', async () => {
  await openEditor({ openedApp: { ...group, price: 0 } })
  await tap('[aria-label="Free meeting"]')
  // The opened appointment has a price of 0, which doesn't suit a paid one, so the default of 200
  // from the settings takes its place.
  expect(field('Price').element.value).toBe('200')
})

it('shows the price of an appointment for subscribers while it is a paid one', async () => {
  const openedApp = { ...group, free: false, serviceType: 'SUB', billingLegal: 2, price: 0 }
  const { dialog } = await openEditor({ openedApp })
  const selects = dialog.findAllComponents(QPemixSelectLegacy)
  const serviceType = selects.find((select) => select.props('modelValue') === 'SUB')!
  await serviceType.setValue('FFSUB')
  expect(field('Price').element.value).toBe('200')
  await serviceType.setValue('SUB')
  expect(field('Price').element.value).toBe('0')
})

it('shortening a free appointment from 60 to 15 minutes allows two more free appointments', async () => {
  const openedApp = {
    id: 'a1',
    title: 'Gift',
    status: 'WAITING',
    sessionTypeCode: 'Online',
    free: true,
    billingLegal: 2,
    sd: start,
    ed: start + 60 * minute,
  }
  const { dialog, saved } = await openEditor({ openedApp, calendarStart: new Date(0) })
  await pickDuration(dialog, '02:00')
  // The opened hour counts towards the free allowance although `freeMeets` is 0, so 02:00 is cut
  // to 01:25. The expected numbers fit one meeting plus one for each full half hour: 60 and 85
  // minutes take 3, 15 minutes take 1, which leaves 2.
  expect(page.get<HTMLInputElement>('[data-tst=APP_DURATION] input').element.value).toBe('01:25')
  expect(field('Free meetings left').element.value).toBe('0')
  await pickDuration(dialog, '00:15')
  expect(field('Free meetings left').element.value).toBe('2')

  await tap('[data-tst=CREATE_ANOTHER]')
  // Three of the four saves send a body: the shortened appointment and the two free ones it made
  // room for. Each start is 30 minutes after the last, since `startAfter` keeps at least that
  // distance, even for 15 minutes.
  for (let count = 0; count < 4; count++) await save()
  expect(saved()).toMatchObject([
    { id: 'a1', sdate: start, serviceType: 'FFSUB' },
    { id: 0, sdate: start + 30 * minute, title: 'Gift' },
    { id: 0, sdate: start + 60 * minute },
  ])
})

it('saving a meeting for subscribers doesn’t change its price', async () => {
  const openedApp = {
    id: 'a1',
    title: 'Talk',
    status: 'WAITING',
    sessionTypeCode: 'Online',
    billingLegal: 2,
    sd: start,
    ed: start + 60 * minute,
    serviceType: 'SUB',
    price: 0,
    currencyCode: 'RON',
  }
  const { saved } = await openEditor({ openedApp })
  await save()
  // Neither the default price of 200 nor the minimum of 50 may replace the 0.
  expect(saved()).toMatchObject([{ id: 'a1', price: 0 }])
})

it('turns a private meeting into a group meeting', async () => {
  const { saved } = await openEditor(
    { predefinedCustomer: 'u-7' },
    { [settingsPath]: { ...settings, sessionType: 'Both' } },
  )
  await tap('[aria-label="Multiple participants"]')
  await save()
  // A group has no single client, so the chosen `u-7` gives way to null, and `participantsNo`
  // takes the default of 2.
  expect(saved()).toMatchObject([{ uuidConsumer: null, sessionType: 'online', participantsNo: 2 }])
})

it.each([
  ['opens it', 'a9', ['/provider-videoconference?idApp=a9']],
  ['stays on the page if the reply is lost', new TypeError('offline'), []],
])('starts one instant session, keeps the length chosen while loading, and %s', async (_, reply, pages) => {
  vi.spyOn(splashScreen, 'show').mockImplementation(() => {})
  const loads = watchPageLoads()
  const data = laterReply()
  const asked = answerRequests({
    [settingsPath]: settings,
    'GET /rest/v2/appointment/info/getInstantSessionData': data.reply,
    'POST /rest/v2/appointment/info/startInstantSession': reply,
  })
  const dialog = await mountApp(InstantSession, { props: { predefinedCustomer: 7 } })
  await pickDuration(dialog, '01:15')
  data.arrive({ appDuration: 45, clients: [{ id: 7, name: 'Maya' }] })
  await flushPromises()
  await tap('[data-tst-field=START]', 2)
  expect(page.find('[data-tst-field=START]').exists()).toBe(false)
  // 75 minutes is the length picked before the data arrived; its 45 must not overwrite it.
  expect(asked.flatMap(({ body }) => body ?? [])).toEqual([{ id: 7, data: { minutes: 75, msg: '' } }])
  expect(loads).toEqual(pages.map((path) => expect.stringContaining(path)))
})
