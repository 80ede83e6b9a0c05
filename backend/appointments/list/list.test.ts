/*
 * Checks the appointment lists, the access to single appointments and the changes that depend on
 * role, status or time. Requests go to one backend, reset before each test, as the client, the
 * specialist or a third person who is signed in but takes part in none of the appointments used
 * here. Results are read from replies, stored records and the outbox.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { Appointment } from '@/types/appointment'
import { createBackend } from '../..'
import { askAs } from '../../../tests/support/askBackend'
import { outboxIn } from '../../local/outbox'
import { demoAccount } from '../../people/records'
import { meetingsIn } from '../records'

const backend = createBackend()
const [maya, andrei, stranger] = [
  askAs(backend, 'client'),
  askAs(backend, 'specialist'),
  askAs(backend, 'survey'),
]
/**
 * Looks the record up anew each time, so a test sees the state after its last request.
 */
const meeting = (id: string) => meetingsIn(backend).find((candidate) => candidate.id === id)!
const at = (path: string) => `/rest/v2/appointment/${path}`

const hisRows = async (filter = {}): Promise<Appointment[]> =>
  (await andrei('/rest/v2/specialist/getAllAppointments', filter)).json()

beforeEach(() => backend.reset())

it('shows only the name of the other party in each row', async () => {
  const hers: Appointment[] = await (await maya('/rest/v2/client/getMyAppointments', {})).json()
  // Guards the next check, which an empty list would pass without proving anything.
  expect(hers.length).toBeGreaterThan(5)
  expect(hers.filter((row) => row.customer || row.consumerID || !row.providerID)).toEqual([])
  expect((await hisRows()).filter((row) => row.specialist || row.providerID)).toEqual([])
  expect(await (await stranger('/rest/v2/client/getMyAppointments', {})).json()).toEqual([])
})

it('finds a group meeting by one of its participants, and lists all participants on request', async () => {
  // Searching for one participant must give the row of the group itself, not that of the
  // participant's own place.
  expect(await hisRows({ partner: 1200 })).toMatchObject([{ id: 'group', hasChildren: true }])
  const places = await hisRows({ parentUuid: 'group' })
  // The specialist gets three places, none of them with a `consumerUUID`.
  expect(places.map(({ consumerUUID }) => consumerUUID)).toEqual([undefined, undefined, undefined])
})

it.each(['audit', 'teamNotes', 'personalNotes', 'appDocs', 'download', 'isMedical'])(
  "shows an appointment's %s only to its two parties",
  async (path) => {
    // The client is a party to this session and the third person isn't, so the same path must give
    // 200 and then 400.
    const statuses = [
      (await maya(at(`sleep-review/${path}`))).status,
      (await stranger(at(`sleep-review/${path}`))).status,
    ]
    expect(statuses).toEqual([200, 400])
  },
)

it('lets clients whose company forbids office meetings change an appointment to online, but not back', async () => {
  demoAccount(backend, 'client').isOfficeBanned = true
  const rows: Appointment[] = await (await maya('/rest/v2/client/getMyAppointments', {})).json()
  const isOffered = (id: string) => rows.find((row) => row.id === id)?.canBeConverted
  const change = async (id: string) => (await maya(at(`${id}/changeSessionType`))).status
  // `booked` is online, so converting it would lead to the office, which is forbidden.
  // `booked-office` can still go online.
  expect([isOffered('booked'), isOffered('booked-office')]).toEqual([false, true])
  expect([await change('booked'), await change('booked-office')]).toEqual([400, 200])
  // The appointment is online after the first change, so the same request now asks for the way
  // back and is refused.
  expect(await change('booked-office')).toBe(400)
})

it("exports files and shared notes, but not the other party's private note", async () => {
  // The archive is searched as plain text, which works only while its entries can be read directly
  // in the reply.
  const archive = await (await maya(at('sleep-review/download'))).text()
  expect(archive).toContain('May I drink coffee')
  expect(archive).toContain('Fill in the sleep diary')
  expect(archive).not.toContain('Ask about work')
})

// Each row names who asks, what for, and the status expected afterwards. A client can cancel the
// free appointment but not the paid one, and only the specialist can delete an offer.
it.each([
  ['client', 'booked/cancelAppointment', 'BOOKED'],
  ['client', 'free/cancelAppointment', 'CANCELED'],
  ['specialist', 'booked/cancelAppointment', 'CANCELED'],
  ['specialist', 'booked/delete', 'BOOKED'],
  ['client', 'private-offer/delete', 'WAITING'],
  ['specialist', 'private-offer/delete', 'DELETED'],
])('after the %s requests %s, the status is %s', async (who, path, status) => {
  const { ok } = await askAs(backend, who)(at(`${path}?reason=why`))
  const { status: now, audit } = meeting(path.split('/')[0]!)
  // A refused request must leave no trace: the last history entry then has no comment, while a
  // successful one ends with the reason from the query.
  expect([now, audit.at(-1)?.comment]).toEqual([status, ok ? 'why' : undefined])
})

it('sets an appointment to "READY" five minutes before it begins, and sends the client the code to show at the office', () => {
  const office = meeting('booked-office')
  // `passTime` compares appointments with `Date.now()`, so the clock is set first and one tick is
  // run by hand.
  const statusAt = (time: number) => {
    vi.setSystemTime(time)
    backend.tick()
    return office.status
  }
  expect(statusAt(office.startDate - 301_000)).toBe('BOOKED')
  // Exactly 300 seconds before the start is already enough, while 301 seconds is one second too
  // early.
  expect(statusAt(office.startDate - 300_000)).toBe('READY')
  expect(outboxIn(backend).map(({ code }) => code)).toContain(office.offlineCode)
  expect(statusAt(office.endDate + 1)).toBe('FINISHED')
  // This offer was still WAITING when its start passed, so the last tick expired it.
  expect(meeting('private-offer').status).toBe('EXPIRED')
})
